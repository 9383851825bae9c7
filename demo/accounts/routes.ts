import { accounts } from "./accounts";
import { mobileClients } from "./mobileClients";
import { signIn } from "./signIn";
import { readToken } from "./tokens";
import { userRoutes } from "./users";

/** The accounts service; behind the sign-in each request needs a token. */
export const mobile = userRoutes()
  .route("/", signIn)
  .use(async (context, next) => {
    context.set("user", readToken("user", context.req.header("Authorization")).user);
    await next();
  })
  .route("/", accounts)
  .route("/", mobileClients);
