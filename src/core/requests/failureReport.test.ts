import { createHttpErrorFromRejectedAction } from "./failureReport";

test("a report has the names and types of fields, but no personal data and no secrets", () => {
  const { message } = createHttpErrorFromRejectedAction({
    type: "update/orders/rejected",
    meta: { arg: { id: 15, data: { client: { name: "Anna", phone: "+7 999 000 00 00" } } } },
    payload: {
      code: "ERR_BAD_RESPONSE",
      message: 'Unexpected token "<", "<p>Anna" is no JSON',
      config: {
        url: "https://anna.example/admin/orders/15.json?token=abc&phone=7999",
        method: "put",
        headers: { Authorization: "Bearer abc" },
        params: { q: "Anna" },
        data: '{"client":{"name":"Anna","phones":["+7 999","8 999"]},"paid":false,"total":90}',
      },
      request: { _response: "Anna" },
      response: { status: 500, headers: { "Set-Cookie": "abc" }, data: { "+79990000000": "Anna", errors: null } },
    },
  });
  expect(JSON.parse(message)).toEqual({
    action_type: "update/orders/rejected",
    error_code: "ERR_BAD_RESPONSE",
    error_message: 'Unexpected token "…", "…" is no JSON',
    meta: { arg: { id: "number", data: { client: { name: "text", phone: "text" } } } },
    req_config: {
      method: "put",
      url: "/admin/orders/15.json",
      params: { q: "text" },
      data: { client: { name: "text", phones: ["text"] }, paid: false, total: "number" },
    },
    response: { status: 500, data: { "…": "text", errors: null } },
  });
});

test("tokens in the path of a URL are left out, too", () => {
  const url = "https://files.example/rails/disk/eyJfcmFpbHMiOnsiZGF0YSI6/v1/anna@mail.example";
  const { message } = createHttpErrorFromRejectedAction({ payload: { config: { url } } });
  expect(JSON.parse(message).req_config.url).toBe("/rails/disk/…/v1/…");
});
