import { accounts } from "./accounts";
import { mobileClients } from "./mobileClients";
import { signIn } from "./signIn";
import { readToken } from "./tokens";
import { userRoutes } from "./users";

/** The accounts service. All requests but those of the sign-in need a token. */
export const mobile = userRoutes()
  .route("/", signIn)
  .use(async (context, next) => {
    context.set("user", readToken("user", context.req.header("Authorization")).user);
    await next();
  })
  .route("/", accounts)
  .route("/", mobileClients);
