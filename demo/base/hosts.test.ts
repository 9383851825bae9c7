// Checks how hosts map to route paths, once with the default host and once with a given one. Every
// case loads the module afresh after setting the variable, because the host is parsed on loading.
afterEach(() => {
  delete process.env.SAMPLES_HOST;
});

test.each([
  ["", "localhost:4010"],
  ["192-168-1-5.sslip.io:4010", "192-168-1-5.sslip.io:4010"],
])("the services are told apart by their subdomain (%s)", (given, common) => {
  process.env.SAMPLES_HOST = given;
  jest.isolateModules(() => {
    const { hostOf, port, routePath }: typeof import("./hosts") = require("./hosts");
    expect(port).toBe(4010);
    expect(routePath(`http://${common}/reset`)).toBe("/steering/reset");
    expect(routePath(`http://${hostOf("accounts")}/mobile/accounts/7.json`)).toBe("/accounts/mobile/accounts/7");
    expect(routePath(`http://${hostOf("mugs.stores")}/admin/`)).toBe("/stores/mugs/admin");
    // An address outside the domain falls back to "steering".
    expect(routePath("http://127.0.0.1:4010/state")).toBe("/steering/state");
  });
});
