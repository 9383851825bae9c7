import { createHttpErrorFromRejectedAction } from "./failureReport";

test("a report says what failed and keeps every secret, whatever the request holds", () => {
  const request: Record<string, unknown> = { method: "POST", _perfKey: "x" };
  request.self = request;
  const { message } = createHttpErrorFromRejectedAction({
    type: "post/oneTimeCode/rejected",
    meta: { arg: { identifier: "me@mail.example", code: "12345" } },
    payload: {
      code: "ERR_BAD_RESPONSE",
      config: {
        url: "https://accounts.example/mobile/login.json?one_time_token=hidden1&page=2",
        headers: { Authorization: "Bearer hidden2" },
        data: '{"one_time_token":"hidden3","lang":"ru"}',
      },
      request,
      response: { status: 500, data: "tarvelo://login/hidden4" },
    },
  });
  expect(JSON.parse(message)).toMatchObject({
    action_type: "post/oneTimeCode/rejected",
    error_code: "ERR_BAD_RESPONSE",
    request: { method: "POST" },
    response: { status: 500 },
  });
  expect(message).toContain("page=2");
  expect(message).not.toMatch(/hidden|12345|me@mail|_perfKey/);
});
