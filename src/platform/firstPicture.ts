/** Calls `run` after the next frame has been painted, plus `delay` in milliseconds. Returns a function that cancels it. */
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
