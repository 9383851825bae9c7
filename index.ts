import "./src/platform/gestures";
import "./src/app/start";
