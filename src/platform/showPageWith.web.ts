let waiting = 0;

/** The page is laid out while its fonts arrive, but seen only with them, so that nothing jumps. A slow network shows it without. */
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
