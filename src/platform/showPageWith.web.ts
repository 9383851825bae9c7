let waiting = 0;

/** Hides the page until its fonts are loaded, so that the layout doesn't shift, but no longer than a second. */
export async function showPageWith(faces: FontFace[]) {
  const page = document.documentElement.style;
  page.opacity = "0";
  waiting++;
  for (const face of faces) document.fonts.add(face);
  const patience = new Promise((resolve) => setTimeout(resolve, 1000));
  await Promise.race([Promise.allSettled(faces.map((face) => face.load())), patience]);
  waiting--;
  if (!waiting) page.opacity = "";
}
