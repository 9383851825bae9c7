/** Runs once what has just been drawn can be seen, or so many milliseconds later. Gives what calls it off. */
export function afterFirstPicture(run: () => void, delay = 0) {
  let timer: ReturnType<typeof setTimeout>;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(run, delay);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}

let opening: Promise<void> | undefined;

/** For what can wait until the screen that opens now has been seen. Nothing opens as a rule. */
export const firstPicture = {
  /** To be called when a screen opens. */
  expect: () => {
    const seen = new Promise<void>((resolve) => {
      afterFirstPicture(resolve);
      // A page that nobody looks at is never drawn.
      setTimeout(resolve, 500);
    });
    opening = seen;
    seen.then(() => {
      if (opening === seen) opening = undefined;
    });
  },
  wait: () => opening,
};
