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
