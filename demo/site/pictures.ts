/*
 * Draws SVG pictures from a kind and a seed, without any image files. `drawPicture` makes one
 * random generator from both, picks the drawing and the size by kind, and wraps the result in an
 * `svg` element. Each drawing takes its colours from `colours` first and then makes its further
 * choices with the same generator. Shapes are painted in the order they are written, so later ones
 * cover earlier ones.
 */
import { createRandom, type Random } from "../base/random";
import type { Store } from "../base/store";

/** The URL of a product's picture on the store's host. Each seed gives another picture. */
export const pictureUrl = ({ account }: Store, kind: string, seed: string | number) =>
  `http://${account.main_host}/pictures/${kind}/${seed}.svg`;

/** `kind` is a key of `drawings`; unknown ones get a box. */
export function drawPicture(kind: string, seed: string) {
  // The kind is part of the seed, so a mug and a lamp with the same seed do not share a generator
  // seed.
  const random = createRandom(`${kind} ${seed}`);
  const draw = drawings[kind] ?? box;
  // Kinds without an entry in `sizes` are 400 by 400, which is also the fixed area that `scene`
  // paints. A drawing of another size needs its own background, as `film` has.
  const [width, height] = sizes[kind] ?? [400, 400];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${draw(random)}</svg>`;
}

/**
 * The widths of `desktop` and `phone` must equal those passed to `shopPage` below, or the columns
 * won't fill the picture.
 */
const sizes: Record<string, [width: number, height: number]> = {
  desktop: [460, 574],
  phone: [200, 420],
  film: [640, 360],
};

const drawings: Record<string, (random: Random) => string> = {
  mug(random) {
    const { wall, ware, mark } = colours(random);
    // The handle comes first so that the body covers its ends; the pattern comes last, on top of
    // the body.
    return `${scene(wall)}
      <path d="M262 160h34a44 44 0 0 1 0 112h-34" fill="none" stroke="${ware}" stroke-width="22"/>
      <path d="M118 118h158v150a44 44 0 0 1-44 44h-70a44 44 0 0 1-44-44z" fill="${ware}"/>
      <ellipse cx="197" cy="118" rx="79" ry="15" fill="#3b2a20"/>
      <ellipse cx="197" cy="118" rx="79" ry="15" fill="none" stroke="${ware}" stroke-width="7"/>
      ${pattern(random, mark)}`;
  },
  lamp(random) {
    const { wall, ware, mark } = colours(random);
    // Half the width of the shade's upper edge. With 60 the edge runs from 140 to 260 and the
    // lower one from 106 to 294, so the shade stays centred on 200. The pale shape behind it uses
    // the same number and has to change with it.
    const top = random.integer(46, 86);
    return `${scene(wall)}
      <path d="M${200 - top} 90h${top * 2}l36 112H${164 - top}z" fill="#fff3c4" opacity=".5" transform="translate(0 8)"/>
      <path d="M192 200h16v104h-16z" fill="${mark}"/>
      <path d="M${200 - top} 82h${top * 2}l34 120H${166 - top}z" fill="${ware}"/>
      <rect x="140" y="300" width="120" height="14" rx="7" fill="${mark}"/>`;
  },
  cup(random) {
    const { wall, ware, mark } = colours(random);
    return `${scene(wall)}
      <path d="M268 196h18a30 30 0 0 1 0 60h-30" fill="none" stroke="${ware}" stroke-width="14"/>
      <path d="M126 176h148c0 70-26 112-74 112s-74-42-74-112z" fill="${ware}"/>
      <ellipse cx="200" cy="176" rx="74" ry="13" fill="${mark}"/>
      <ellipse cx="200" cy="304" rx="112" ry="14" fill="${ware}"/><ellipse cx="200" cy="300" rx="62" ry="7" fill="${mark}"/>`;
  },
  teapot(random) {
    const { wall, ware, mark } = colours(random);
    // The body is drawn after the handle and the spout to hide where they join it.
    return `${scene(wall)}
      <path d="M136 196c-40-10-62 10-56 40s40 40 66 30" fill="none" stroke="${ware}" stroke-width="16"/>
      <path d="M262 268c36-10 28-70 62-92l-18-8c-34 16-30 50-52 58z" fill="${ware}"/>
      <path d="M142 164h116c30 34 34 108-14 150h-88c-48-42-44-116-14-150z" fill="${ware}"/>
      <path d="M146 164c10-34 98-34 108 0z" fill="${mark}"/><circle cx="200" cy="130" r="12" fill="${mark}"/>`;
  },
  bowl(random) {
    const { wall, ware, mark } = colours(random);
    return `${scene(wall)}
      <path d="M88 196h224c0 74-48 118-112 118S88 270 88 196z" fill="${ware}"/>
      <ellipse cx="200" cy="196" rx="112" ry="24" fill="${mark}"/><path d="M96 226h208l-5 16H101z" fill="${mark}"/>`;
  },
  pendant(random) {
    const { wall, ware, mark } = colours(random);
    const shades = random.pick([[200], [130, 270], [90, 200, 310]]);
    // Half the width of a shade at its lower edge: 100 for one lamp, about 67 for two, 50 for
    // three. With the positions above, neighbours don't touch: three shades span 40 to 140, 150 to
    // 250 and 260 to 360.
    const width = 200 / (shades.length + 1);
    const drawn = shades.map(
      (x) => `<path d="M${x - 2} 0h4v150h-4z" fill="${mark}"/><circle cx="${x}" cy="226" r="18" fill="#fff3c4"/>
        <path d="M${x - 16} 146h32l${width - 16} 80H${x - width}z" fill="${ware}"/>`,
    );
    // Paints the bare wall, because `scene` would add a shadow on the ground under lamps that
    // hang.
    return `<rect width="400" height="400" fill="${wall}"/>${drawn.join("")}`;
  },
  floor(random) {
    const { wall, ware, mark } = colours(random);
    return `${scene(wall)}<path d="M196 130h8v180h-8z" fill="${mark}"/><rect x="150" y="306" width="100" height="12" rx="6" fill="${mark}"/>
      <path d="M164 60h72l26 84H138z" fill="${ware}"/><path d="M138 144h124l40 66H98z" fill="#fff3c4" opacity=".5"/>`;
  },
  bulb(random) {
    const { wall, ware, mark } = colours(random);
    return `${scene(wall)}<path d="M166 236c0-30-46-50-46-98a80 80 0 0 1 160 0c0 48-46 68-46 98z" fill="#fff3c4" stroke="${ware}" stroke-width="6"/>
      <path d="M180 234l-14-70 34 24 34-24-14 70" fill="none" stroke="${mark}" stroke-width="5"/>
      <path d="M166 240h68v14h-68zM170 260h60v14h-60zM176 280h48l-12 28h-24z" fill="${ware}"/>`;
  },
  carpet(random) {
    const { wall, ware, mark } = colours(random);
    // The three diamonds reach 34 up and down from their centres, which are 70 apart, so a gap of
    // 2 remains between them.
    return `<rect width="400" height="400" fill="${wall}"/><path d="M90 50h220v300H90z" fill="${ware}"/>
      <path d="M110 72h180v256H110z" fill="none" stroke="${mark}" stroke-width="8"/>
      ${[130, 200, 270].map((y) => `<path d="M200 ${y - 34}l44 34-44 34-44-34z" fill="${mark}"/>`).join("")}`;
  },
  candle(random) {
    const { wall, ware, mark } = colours(random);
    // The height is 316 minus this value, so the foot stays at 316 whether the candle is tall (130
    // gives 186) or short (210 gives 106).
    const top = random.integer(130, 210);
    return `${scene(wall)}<ellipse cx="200" cy="${top - 44}" rx="70" ry="70" fill="#fff3c4" opacity=".6"/>
      <path d="M160 ${top}h80v${316 - top}h-80z" fill="${ware}"/><ellipse cx="200" cy="${top}" rx="40" ry="9" fill="${mark}"/>
      <path d="M198 ${top - 24}h4v24h-4z" fill="#3b2a20"/><path d="M200 ${top - 78}q22 34 0 54-22-20 0-54z" fill="#ffb73d"/>`;
  },
  face(random) {
    const { wall, ware, mark } = colours(random);
    const skin = random.pick(["#f3c9a5", "#d9a06f", "#8d5a3b", "#f7dcc4"]);
    // The picked number is how far the hair falls beside the face: it ends at 170, 230 or 280. The
    // face covers its middle, and the fringe is painted over the forehead.
    return `<rect width="400" height="400" fill="${wall}"/><path d="M60 400c0-90 60-130 140-130s140 40 140 130z" fill="${ware}"/>
      <path d="M110 170a90 96 0 0 1 180 0v${random.pick([0, 60, 110])}H110z" fill="${mark}"/>
      <ellipse cx="200" cy="190" rx="70" ry="84" fill="${skin}"/><path d="M126 160q74-70 148 0-74-30-148 0z" fill="${mark}"/>`;
  },
  film(random) {
    const { wall, ware, mark } = colours(random);
    // The limits keep the whole circle, with its radius of 46, inside the width of 640.
    return `<rect width="640" height="360" fill="${wall}"/><circle cx="${random.integer(120, 520)}" cy="90" r="46" fill="#fff6d8"/>
      <path d="M0 270h640v90H0z" fill="${mark}"/><ellipse cx="320" cy="292" rx="150" ry="20" opacity=".2"/>
      <path d="M240 130h160l-18 140q-4 22-26 22h-72q-22 0-26-22z" fill="${ware}"/><ellipse cx="320" cy="130" rx="80" ry="15" fill="${mark}"/>`;
  },
  desktop: (random) => shopPage(random, 460, 3),
  phone: (random) => shopPage(random, 200, 1),
};

function box(random: Random) {
  const { wall, ware, mark } = colours(random);
  return `${scene(wall)}<path d="M110 150h180v162H110z" fill="${ware}"/><path d="M186 150h28v162h-28z" fill="${mark}"/>`;
}

/**
 * The shadow lies at a height of 318, so things that stand should end slightly above that.
 */
const scene = (wall: string) =>
  `<rect width="400" height="400" fill="${wall}"/><ellipse cx="200" cy="318" rx="130" ry="14" opacity=".12"/>`;

/**
 * Derives three matching colours from one hue. The remainder keeps sums on the colour circle: a
 * hue of 300 plus 160 gives 100. Every call takes several values from the generator, so adding or
 * moving a call changes the later choices in that drawing.
 */
function colours(random: Random) {
  const hue = random.integer(0, 359);
  return {
    wall: `hsl(${(hue + random.pick([30, 160, 200])) % 360} 45% 92%)`,
    ware: `hsl(${hue} ${random.integer(35, 70)}% ${random.integer(42, 68)}%)`,
    mark: `hsl(${(hue + 40) % 360} 60% ${random.pick([30, 88])}%)`,
  };
}

/**
 * The list holds functions, and only the picked one is called. The coordinates fit the mug's body,
 * which spans 118 to 276; the bands have exactly that width.
 */
function pattern(random: Random, colour: string) {
  return random.pick([
    () => "",
    () => `<path d="M118 190h158v26H118zM118 232h158v10H118z" fill="${colour}"/>`,
    () => [150, 197, 244].map((x) => `<circle cx="${x}" cy="215" r="13" fill="${colour}"/>`).join(""),
    () => `<path d="M197 262c-70-44-40-88 0-58 40-30 70 14 0 58z" fill="${colour}"/>`,
  ])();
}

/** A screenshot of a shop's front page, with its products in columns. */
function shopPage(random: Random, width: number, columns: number) {
  const { wall, ware } = colours(random);
  // Takes off a gap of 20 at both sides and between columns: three columns in 460 give about 126.7
  // each, one column in 200 gives 160.
  const size = (width - 20 * (columns + 1)) / columns;
  // Four rows, filled from left to right. In three columns, index 4 is the second product of the
  // second row. The rows may run past the lower edge, where the picture cuts them off: on
  // `desktop` the last one ends at about 615 of 574.
  const goods = Array.from({ length: columns * 4 }, (_, index) => {
    const x = 20 + (index % columns) * (size + 20);
    const y = 150 + Math.floor(index / columns) * (size * 0.8 + 20);
    // Calls `colours` anew for each product, so each gets a colour of its own.
    return `<rect x="${x}" y="${y}" width="${size}" height="${size * 0.8}" rx="6" fill="${colours(random).ware}" opacity=".6"/>`;
  });
  // The bar and the banner end at 130, which leaves a gap of 20 above the products.
  return `<rect width="100%" height="100%" fill="#fff"/><rect width="100%" height="34" fill="${ware}"/>
    <rect y="34" width="100%" height="96" fill="${wall}"/>${goods.join("")}`;
}
