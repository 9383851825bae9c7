// Browsers have gestures of their own, and start sooner without the package.
export {};
