/*
 * Builds the SVG markup for the main subject of a scene. Each drawing function takes the colours,
 * and some also a random source, and returns elements without an svg tag around them. drawScene
 * picks one from subjects by name and moves it to (240, 236) in a picture of 480 by 320, so x runs
 * from -240 to 240 and the lower edge is at y 84. Later elements cover earlier ones, so their
 * order is the depth. Random numbers are used up in the order of the markup: one draw more or less
 * also changes the front hills, which are drawn afterwards from the same source.
 */
import type { Colours } from './colours';
import type { Random } from './random';

// The origin of each drawing is the middle of its lower edge, which the front hills hide. Negative y is up, as always in SVG.

const times = (count: number, draw: (index: number) => string) => Array.from({ length: count }, (_, index) => draw(index)).join('');

/**
 * Returns path data, not an element, so several windows can be joined in one d attribute. x is the
 * middle and y the sill: at size 1 the sides rise 14 and a half circle of radius 8 comes on top,
 * so the window is 16 wide and 22 high.
 */
const archedWindow = (x: number, y: number, size = 1) => `M${x - 8 * size} ${y}v${-14 * size}a${8 * size} ${8 * size} 0 0 1 ${16 * size} 0v${14 * size}z`;

/**
 * The size scales around (x, y), and foot is measured before scaling. The shoulders stay at -15
 * whatever foot is, because the sides are 15 + foot long: 34 gives sides of 49, and 5 gives sides
 * of 20 for someone who sits.
 */
const person = (x: number, y: number, colour: string, size = 1, foot = 34) =>
  `<g fill="${colour}" transform="translate(${x} ${y}) scale(${size})"><circle cy="-37" r="8"/><path d="M-11 ${foot}v${-15 - foot}a11 11 0 0 1 22 0v${15 + foot}z"/></g>`;

/**
 * The trunk runs from 20 below y to 40 above it. It is drawn first, so that the crown, which
 * reaches down to 29 above y, hides its upper end.
 */
const roundTree = (x: number, y: number, crown: string, trunk: string, size = 1) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><path stroke="${trunk}" stroke-width="6" d="M0 20v-60"/><circle cy="-56" r="27" fill="${crown}"/></g>`;

/**
 * One outline in one colour: the tip is 78 above y and the foot of the trunk 20 below it, both
 * multiplied by size.
 */
const pointedTree = (x: number, y: number, colour: string, size = 1) =>
  `<path fill="${colour}" transform="translate(${x} ${y}) scale(${size})" d="M0-78l19 34h-9l15 30H4v34h-8v-34h-21l15-30h-9z"/>`;

/**
 * The wide wings come first and the taller middle block covers them from -50 to 50, so the wing
 * windows must stay outside that range. They come in pairs: side 0 gives -88 and -68, side 1 gives
 * 70 and 90.
 */
function school({ dark, near, light, spark }: Colours): string {
  return `
    ${roundTree(-136, 4, near, dark, 1.05)}${roundTree(134, 8, near, dark, 0.8)}
    <path fill="${near}" d="M-104-46h208v76h-208z"/>
    <path fill="${light}" opacity=".9" d="${times(2, (side) => archedWindow(side ? 70 : -88, -8) + archedWindow(side ? 90 : -68, -8))}"/>
    <path fill="${dark}" d="M-50-78h100V30H-50zM-64-78L0-124l64 46z"/>
    <path fill="${light}" d="${archedWindow(-27, -34)}${archedWindow(0, -34)}${archedWindow(27, -34)}"/>
    <path fill="${spark}" d="M-11 30V2a11 11 0 0 1 22 0v28z"/>
    <path stroke="${dark}" stroke-width="3" d="M0-120v-38"/><path fill="${spark}" d="M1-158l26 8-26 9z"/>`;
}

function books({ dark, near, far, light, spark }: Colours): string {
  // Listed from the bottom up. shift moves a book sideways, so that the pile looks uneven.
  const pile = [
    { width: 168, colour: dark, shift: 0 },
    { width: 146, colour: spark, shift: 8 },
    { width: 156, colour: near, shift: -6 },
    { width: 124, colour: dark, shift: 4 },
  ];
  // y is the top edge of the cover, which is 26 high. The half circle of radius 13 makes the spine
  // stick out to the left of the given width. The pages start 5 lower and are 16 high, which
  // leaves 5 of the cover visible above and below them.
  const book = ({ width, colour, shift }: (typeof pile)[number], y: number) => `
    <path fill="${colour}" d="M${shift - width / 2} ${y}h${width}v26H${shift - width / 2}a13 13 0 0 1 0-26z"/>
    <path fill="${light}" d="M${shift - width / 2 + 2} ${y + 5}h${width - 2}v16H${shift - width / 2 + 2}a8 8 0 0 1 0-16z"/>
    <path stroke="${far}" opacity=".5" d="M${shift - width / 2 + 6} ${y + 10}h${width - 12}m0 6H${shift - width / 2 + 6}"/>`;
  // Each book is placed 26 higher than the one before, exactly the height of a cover, so they
  // touch without a gap: the tops are at -8, -34, -60 and -86.
  return `
    ${pile.map((one, index) => book(one, -8 - index * 26)).join('')}
    <g transform="translate(4 -104)">
      <path fill="${dark}" d="M-34-14h68v14c-16 9-52 9-68 0z"/>
      <path fill="${near}" d="M0-50l78 28L0 6l-78-28z"/>
      <path fill="none" stroke="${spark}" stroke-width="3" d="M0-22l54 8v26"/><circle cx="54" cy="16" r="6" fill="${spark}"/>
    </g>`;
}

/**
 * Goes from back to front: the sea, a faint wave, two small boats, a clearer wave and the large
 * boat.
 */
function boats({ dark, near, light, spark }: Colours, random: Random): string {
  const boat = (x: number, y: number, size: number, sail: string, colours: string) => `
    <g transform="translate(${x} ${y}) scale(${size})">
      <path stroke="${dark}" stroke-width="3" d="M0-2v-98"/>
      <path fill="${sail}" d="M5-96C40-66 50-34 50-12H5z"/><path fill="${light}" d="M-5-80c-8 26-22 48-34 68h34z"/>
      <path fill="${colours}" d="M-52-4H60C52 14 42 20 30 20h-56C-40 20-48 10-52-4z"/>
    </g>`;
  // Five short strokes at random places. Each is 36 long and starts at 189 at most, since whole
  // leaves out its upper bound, so it ends by 225 and stays within the picture. The t command
  // mirrors the first curve, so a trough follows the crest.
  const wave = (y: number, opacity: number) =>
    `<path fill="none" stroke="${light}" stroke-width="3" stroke-linecap="round" opacity="${opacity}" d="${times(5, () => `M${random.whole(-230, 190)} ${y + random.whole(-5, 5)}q9-7 18 0t18 0`)}"/>`;
  return `
    <path fill="${near}" opacity=".55" d="M-240-34h480V90h-480z"/>
    ${wave(-16, 0.5)}${boat(118, -26, 0.55, light, dark)}${boat(-134, -20, 0.7, spark, dark)}
    ${wave(4, 0.7)}${boat(6, 0, 1.25, spark, dark)}`;
}

/**
 * The telescope is drawn in two parts. The dome hides the lower end of the first, then the dark
 * opening is painted on the dome, and the second part goes over that, so that the tube seems to
 * come out from inside.
 */
function observatory({ dark, near, far, light, spark }: Colours): string {
  return `
    <g transform="translate(-104 -142)">
      <path fill="${light}" opacity=".3" d="M-2-11Q-40-58-112-70-66-30-9 9z"/><path fill="${light}" opacity=".5" d="M0-9Q-30-38-74-46-44-20-7 7z"/><circle r="10" fill="${light}"/>
    </g>
    ${pointedTree(-128, 0, near, 1.1)}${pointedTree(-98, 8, dark, 0.8)}${pointedTree(112, 4, near, 0.95)}
    <path stroke="${spark}" stroke-width="15" d="M-8-84l-30-50"/><path stroke="${light}" stroke-width="19" d="M-33-126l-9-15"/>
    <path fill="${light}" d="M-60-58a60 60 0 0 1 120 0z"/><path fill="${far}" d="M14-58a60 60 0 0 0-28-58 60 60 0 0 1 74 58z" opacity=".35"/>
    <path fill="${dark}" d="M-8-58q-4-30-28-47 12-8 24-11Q8-92 10-58z"/><path stroke="${spark}" stroke-width="13" d="M-2-66l-22-38"/>
    <path fill="${dark}" d="M-54-50H54v90H-54z"/><path fill="${near}" d="M-66-60H66v10H-66z"/>
    <path fill="${spark}" d="${archedWindow(-30, -8)}${archedWindow(30, -8)}M-10 40V4a10 10 0 0 1 20 0v36z"/>`;
}

function bench({ dark, near, light, spark }: Colours): string {
  return `
    <path fill="none" stroke="${dark}" stroke-width="15" stroke-linecap="round" d="M-96 34c10-40 4-74 2-104m0 24c14-12 26-20 32-38"/>
    <g fill="${near}"><circle cx="-104" cy="-106" r="44"/><circle cx="-54" cy="-122" r="40"/><circle cx="-138" cy="-74" r="30"/><circle cx="-22" cy="-92" r="27"/></g>
    ${person(26, -12, spark, 1.35, 5)}${person(74, -12, light, 1.35, 5)}
    <path fill="none" stroke="${dark}" stroke-width="7" stroke-linecap="round" d="M-10-6h122M-10-24h122M0-32v64m102-64v64"/>`;
}

/**
 * The crown goes over the ends of the forked branches, and the half-transparent circles on top of
 * it give it some depth.
 */
function oak({ dark, near, far, light, spark }: Colours): string {
  return `
    <path fill="${dark}" d="M-30 34c12-34 14-62 6-92l-34-30 8-8 32 22 4-34h14l2 36 34-26 8 8-34 32c-8 30-4 58 10 92z"/>
    <g fill="${near}"><circle cx="-76" cy="-96" r="36"/><circle cx="72" cy="-98" r="38"/><circle cx="-40" cy="-132" r="40"/><circle cx="36" cy="-136" r="42"/><circle cy="-104" r="30"/></g>
    <g fill="${far}" opacity=".55"><circle cx="-52" cy="-142" r="20"/><circle cx="48" cy="-148" r="19"/><circle cx="-86" cy="-106" r="14"/></g>
    <path fill="${dark}" d="M70 14c18-14 70-14 88 0v20H70z"/>
    <path fill="${spark}" d="M94-20h46V8H94z"/><path fill="${light}" d="M90-28h54v10H90zm21 18h12v9h-12z"/>
    <path stroke="${dark}" stroke-width="5" stroke-linecap="round" d="M-112 22l18-62m-10-3l19 6"/><path fill="${light}" d="M-124 14l18 5-6 22c-10 2-20-4-20-10z"/>`;
}

function tents({ dark, near, light, spark }: Colours): string {
  // Wall and roof are first painted whole in one colour and then get two stripes in the other. The
  // size scales from y 0, so at 1.1 the peak moves from -96 to about -106.
  const tent = (x: number, size: number, one: string, other: string) => `
    <g transform="translate(${x} 0) scale(${size})">
      <path fill="${one}" d="M-56-38h112v72H-56z"/><path fill="${other}" d="M-34-38h22v72h-22zm46 0h22v72H12z"/>
      <path fill="${one}" d="M-68-38Q-20-58 0-96q20 38 68 58z"/><path fill="${other}" d="M-40-38Q-10-62 0-96L-12-38zm52 0L0-96q10 34 40 58z"/>
      <path stroke="${dark}" stroke-width="3" d="M0-94v-26"/><path fill="${spark}" d="M1-120l22 7-22 8z"/>
    </g>`;
  const flags = times(13, (index) => {
    const x = -210 + index * 34;
    // The flags follow the rope drawn below, which sags in the middle. The first and the last are
    // at -150, and the middle one, index 6, is at -124, where the rope hangs at -125. A change to
    // one curve needs the same change to the other.
    const y = Math.round(-150 + 26 * (1 - ((index - 6) / 6) ** 2));
    return `<path fill="${[spark, light, near][index % 3]}" d="M${x} ${y}h20l-10 20z"/>`;
  });
  return `
    <path fill="none" stroke="${dark}" stroke-width="2" d="M-240-158Q0-92 240-158"/>${flags}
    ${tent(108, 0.82, near, light)}${tent(-54, 1.1, dark, light)}
    ${person(30, 16, near, 0.8)}${person(52, 18, spark, 0.7)}${person(176, 14, dark, 0.75)}${person(-150, 18, spark, 0.8)}${person(-172, 16, dark, 0.9)}`;
}

/**
 * The beams come first, so that the lantern covers their start, and they widen up to the picture's
 * edges. The tower grows from 17 to 30 on either side of the middle, and the coloured bands slant
 * with it: 19.5 at -88 and 22 at -58. Another shape of tower needs other bands.
 */
function lighthouse({ dark, near, light, spark }: Colours): string {
  return `
    <path fill="${light}" opacity=".4" d="M-4-138L-240-186v74zM4-138l236-52v80z"/>
    <path fill="${light}" d="M-17-116h34L30 34h-60z"/>
    <path fill="${spark}" d="M-19.5-88h39L22-58h-44zM-25-28h50l3 30h-56z"/>
    <path fill="${dark}" d="M-25-120h50v7h-50zM-14-156h28l-14-14z"/><path fill="${spark}" d="M-12-156h24v36h-24z"/>
    <path stroke="${dark}" stroke-width="3" d="M-12-156v38m12-38v38m12-38v38"/>
    <path fill="${dark}" d="M-8 34V14a8 8 0 0 1 16 0v20z"/>
    <path fill="${near}" d="M44-14h62v50H44z"/><path fill="${dark}" d="M36-14l39-26 39 26z"/><path fill="${light}" d="${archedWindow(62, 14, 0.8)}${archedWindow(88, 14, 0.8)}"/>
    <path fill="none" stroke="${dark}" stroke-width="3" stroke-linecap="round" d="M-150-92q9-9 16 0 7-9 16 0m-66 26q7-7 13 0 6-7 13 0"/>`;
}

/**
 * The eighth figure stands at -204 + 7 × 41 = 83, and its book, before it is turned, reaches to
 * 117. The wall starts at 118, so there is no room for more figures or wider steps. The sine makes
 * the row uneven: y is 4 for the first figure and 13 for the third. The random size changes just
 * the body, so arm and book keep their places, and the book turns around its own middle.
 */
function chain({ dark, near, light, spark }: Colours, random: Random): string {
  const covers = [spark, light, near, dark];
  return `
    <path fill="${near}" d="M118-66h92v100h-92z"/><path fill="${dark}" d="M106-66l58-38 58 38z"/><path fill="${light}" d="${archedWindow(142, -22)}${archedWindow(164, -22)}${archedWindow(186, -22)}"/>
    ${times(8, (index) => {
      const x = -204 + index * 41;
      const y = Math.round(4 + 9 * Math.sin(index * 0.9));
      const colour = index % 2 ? near : dark;
      return `
        ${person(x, y, colour, random.between(0.95, 1.2))}
        <path stroke="${colour}" stroke-width="6" stroke-linecap="round" d="M${x} ${y - 18}h22"/>
        <path fill="${covers[index % 4]}" transform="rotate(${random.whole(-14, 14)} ${x + 24} ${y - 26})" d="M${x + 14} ${y - 34}h20v16h-20z"/>`;
    })}`;
}

function bridge({ dark, near, light, spark }: Colours): string {
  // The hangers start at -34, inside the deck, which is painted later and hides their lower ends.
  const hangers = times(19, (index) => {
    const x = -234 + index * 26;
    const reach = ((x + 0) / 110) ** 2;
    // Must match the main cable below: straight from the picture's edges to the towers at -110 and
    // 110, and a parabola between them. At x 0 the top is -40. At -104 it is -40 - 80 × 0.894,
    // rounded to -112, and at -130 it is -120 + 20 / 130 × 80, rounded to -108.
    const top = Math.abs(x) <= 110 ? -40 - 80 * reach : -120 + ((Math.abs(x) - 110) / 130) * 80;
    return `M${x}-34V${Math.round(top)}`;
  });
  // In the row of dark windows, z takes the pen back to the start of a window, so m22 0 counts
  // from its left edge, not from its right one.
  return `
    <path fill="${near}" opacity=".6" d="M-240-6h480v96h-480z"/>
    <path stroke="${light}" stroke-width="3" stroke-linecap="round" opacity=".6" d="M-190 8h34m60-6h22m90 8h40m74-8h26"/>
    <path stroke="${dark}" stroke-width="1.5" d="${hangers}"/>
    <path fill="none" stroke="${dark}" stroke-width="4" d="M-240-40l130-80q110 160 220 0l130 80"/>
    <path fill="${dark}" d="M-118-126h16V34h-16zm220 0h16V34h-16zM-240-36h480v9h-480z"/>
    <path fill="${spark}" d="M-46-60h82a8 8 0 0 1 8 8v16h-98v-16a8 8 0 0 1 8-8z"/>
    <path fill="${dark}" d="M-46-53h16v9h-16zm22 0h16v9h-16zm22 0h16v9H-2zm22 0h16v9H20z"/>
    <path fill="${light}" d="M-12 12H46L38 24H-4z"/><path fill="${light}" d="M14 8v-22L32 8z"/>`;
}

function balloon({ dark, near, light, spark }: Colours): string {
  const cloud = (x: number, y: number, size: number) =>
    `<path fill="${light}" opacity=".85" transform="translate(${x} ${y}) scale(${size})" d="M-40 0a16 16 0 0 1 4-31 24 24 0 0 1 44-8A20 20 0 0 1 40 0z"/>`;
  // Three shapes of the same height lie on top of each other in alternating colours, 58, 26 and 9
  // wide on either side of the middle, which gives upright stripes.
  const aloft = (x: number, y: number, size: number, one: string, other: string) => `
    <g transform="translate(${x} ${y}) scale(${size})">
      <path stroke="${dark}" stroke-width="2" d="M-24 40l14 34M24 40L10 74"/>
      <path fill="${one}" d="M0-62c36 0 58 26 58 56 0 26-26 42-34 50h-48C-32 36-58 20-58-6c0-30 22-56 58-56z"/>
      <path fill="${other}" d="M0-62c18 0 26 26 26 56 0 26-8 42-12 50h-28c-4-8-12-24-12-50 0-30 8-56 26-56z"/>
      <path fill="${one}" d="M0-62c6 0 9 26 9 56 0 26-3 42-5 50h-8c-2-8-5-24-5-50 0-30 3-56 9-56z"/>
      <path fill="${dark}" d="M-13 74h26v14a5 5 0 0 1-5 5H-8a5 5 0 0 1-5-5z"/>
    </g>`;
  return `
    ${cloud(-150, -92, 1)}${aloft(-8, -118, 1.08, spark, light)}${aloft(142, -92, 0.42, near, light)}${cloud(112, -36, 1.2)}${cloud(-84, -20, 0.7)}
    ${pointedTree(-176, 14, near, 0.7)}${pointedTree(-152, 16, dark, 0.55)}${pointedTree(184, 16, near, 0.8)}`;
}

function train({ dark, near, light, spark }: Colours): string {
  // The arches are closed shapes within the viaduct's rectangle, and the evenodd rule turns them
  // into holes that show the hills behind. They are 60 wide and 80 apart, so pillars of 20 remain.
  const arches = times(6, (index) => `M${-232 + index * 80} 60V6a30 30 0 0 1 60 0v54z`);
  // The rounded corners add 6 on both sides, so a coach reaches from x - 6 to x + 98. Steps of 108
  // leave gaps of 4: the first coach ends at -116 and the second starts at -112.
  const coach = (x: number) => `
    <path fill="${dark}" d="M${x}-74h92a6 6 0 0 1 6 6v30H${x - 6}v-30a6 6 0 0 1 6-6z"/>
    <path fill="${spark}" d="${times(4, (index) => `M${x + 4 + index * 23}-66h15v14h-15z`)}"/>
    <circle cx="${x + 16}" cy="-37" r="6" fill="${light}"/><circle cx="${x + 76}" cy="-37" r="6" fill="${light}"/>`;
  return `
    <path fill="${near}" fill-rule="evenodd" d="M-240-32h480V60h-480z${arches}"/><path fill="${dark}" d="M-240-34h480v7h-480z"/>
    ${coach(-214)}${coach(-106)}${coach(2)}
    <path fill="${dark}" d="M110-74h66c24 0 38 18 40 36H110z"/><path fill="${spark}" d="M176-66c12 2 20 10 24 16h-24zM118-66h15v14h-15zm24 0h15v14h-15z"/>
    <path fill="${spark}" opacity=".35" d="M214-46l26-10v22z"/>
    <circle cx="128" cy="-37" r="6" fill="${light}"/><circle cx="184" cy="-37" r="6" fill="${light}"/>`;
}

function greenhouse({ dark, near, far, light, spark }: Colours): string {
  // Each m counts from the start of the previous leaf, because z goes back there, so the leaves
  // begin at 0, -6, -22 and -28 on the stem. Without fruit the result must be an empty string,
  // since false would end up as text in the markup.
  const plant = (x: number, fruit: boolean) => `
    <path fill="none" stroke="${near}" stroke-width="4" d="M${x} 24v-58"/>
    <path fill="${near}" d="M${x} 0q-20-2-20-20 20 0 20 20zm0-6q20-2 20-20-20 0-20 20zm0-16q-16-2-16-18 16 0 16 18zm0-6q16-2 16-18-16 0-16 18z"/>
    ${fruit ? `<g fill="${spark}"><circle cx="${x - 9}" cy="-2" r="6"/><circle cx="${x + 11}" cy="-10" r="6"/><circle cx="${x + 5}" cy="-36" r="5"/></g>` : ''}`;
  // The glass goes behind the plants and the frame in front of them, so that they seem to stand
  // inside. The plants at -92, 0 and 92 have an even index and bear fruit.
  return `
    ${roundTree(-168, 6, far, dark, 0.9)}${roundTree(168, 4, far, dark, 1.05)}
    <path fill="${light}" opacity=".88" d="M-122 34v-84L0-116l122 66v84z"/>
    ${times(5, (index) => plant(-92 + index * 46, index % 2 === 0))}
    <path fill="none" stroke="${dark}" stroke-width="5" stroke-linejoin="round" d="M-122 34v-84L0-116l122 66v84M-122-50h244M-70-78V34m140-112V34M0-116v66"/>
    <path fill="none" stroke="${dark}" stroke-width="2" d="M-96-64V34m52-126V34M-18-50v84m36-84v84m26-126V34m52-98V34"/>`;
}

function skyline({ dark, near, far, light, spark }: Colours, random: Random): string {
  // x is the left edge. tall must be positive, because its minus sign is what separates it from x
  // in the path, as in M-182-92.
  const tower = (x: number, width: number, tall: number, colour: string) => {
    // A tower 46 wide and 92 tall has room for 5 - 1 = 4 rows of 3 windows, each drawn with a
    // chance of 0.6. These draws come before the one for the colour, which the windows of a tower
    // share.
    const windows = times(Math.floor(tall / 17) - 1, (row) =>
      times(Math.floor((width - 8) / 12), (column) => (random.chance(0.6) ? `M${x + 8 + column * 12} ${-tall + 10 + row * 17}h6v8h-6z` : '')),
    );
    return `<path fill="${colour}" d="M${x}${-tall}h${width}V40H${x}z"/><path fill="${random.chance(0.5) ? spark : light}" opacity=".9" d="${windows}"/>`;
  };
  // The mast at x 1 stands in the middle of the tower from -20 to 22, and the slanted roof fits
  // the tower that is 138 tall, so both must move with them.
  return `
    <path fill="${far}" opacity=".75" d="M-220 40v-96h44v-30h38v56h40v-74h34v90h60v-110h30v70h50v-50h36v72h52v72z"/>
    ${tower(-182, 46, 92, near)}${tower(-128, 38, 138, dark)}${tower(-82, 54, 78, near)}${tower(-20, 42, 164, dark)}${tower(30, 50, 104, near)}${tower(88, 36, 132, dark)}${tower(132, 52, 72, near)}
    <path stroke="${dark}" stroke-width="3" d="M1-164v-28"/><path fill="${dark}" d="M-128-138l38-16v16z"/><circle cx="1" cy="-192" r="4" fill="${spark}"/>`;
}

function graduates({ dark, near, light, spark }: Colours, random: Random): string {
  const cap = (x: number, y: number, colour: string) => `
    <g transform="translate(${x} ${y}) rotate(${random.whole(-28, 28)})">
      <path fill="${colour}" d="M-12-2h24v8c-6 4-18 4-24 0z"/><path fill="${colour}" d="M0-14l28 10L0 6-28-4z"/><path fill="none" stroke="${spark}" stroke-width="2.5" d="M0-4l20 4v12"/>
    </g>`;
  // The lists of places and colours belong together: a sixth place without a sixth colour would be
  // filled with undefined. The arms are not scaled with the body. The second one starts at x + 14,
  // because m40 58 counts from the raised end of the first, at x - 26.
  return `
    ${cap(-120, -112, dark)}${cap(-52, -152, near)}${cap(20, -128, dark)}${cap(84, -160, dark)}${cap(140, -112, near)}
    ${[-128, -66, 0, 64, 128]
      .map((x, index) => {
        const colour = [near, dark, spark, dark, near][index]!;
        return `
        ${person(x, 18, colour, 1.7 + 0.12 * (index % 2))}
        <path fill="none" stroke="${colour}" stroke-width="9" stroke-linecap="round" d="M${x - 14}-10l-12-58m40 58l12-58"/>`;
      })
      .join('')}
    <path fill="${light}" opacity=".9" d="M-8-8h16L0 6z"/>`;
}

function letters({ dark, near, light, spark }: Colours, random: Random): string {
  // Transforms work from right to left: the letter is scaled, turned around its own middle and
  // then moved, so the turn doesn't change its place.
  const letter = (x: number, y: number, size: number) => `
    <g transform="translate(${x} ${y}) rotate(${random.whole(-24, 24)}) scale(${size})">
      <path fill="${light}" stroke="${dark}" stroke-width="2.5" stroke-linejoin="round" d="M-26-17h52v34h-52z"/>
      <path fill="none" stroke="${dark}" stroke-width="2.5" stroke-linejoin="round" d="M-26-17L0 4l26-21"/><circle cx="0" cy="3" r="4.5" fill="${spark}"/>
    </g>`;
  return `
    <path fill="none" stroke="${light}" stroke-width="3" stroke-dasharray="2 9" stroke-linecap="round" d="M-34-70C-80-150-150-70-200-140M-20-80C10-170 100-90 190-156"/>
    ${letter(-104, -112, 0.95)}${letter(-176, -124, 0.65)}${letter(52, -126, 1.1)}${letter(146, -132, 0.8)}
    <path fill="${dark}" d="M-40-16h16v56h-16z"/>
    <path fill="${near}" d="M-78-16v-32a26 26 0 0 1 26-26h66v58z"/><path fill="${dark}" d="M-12-16v-32a26 26 0 0 1 52 0v32z"/>
    <path fill="${light}" d="M0-50h28v7H0z"/><path fill="${spark}" d="M-46-74v-30h22v13h-15v17z"/>
    ${roundTree(128, 8, near, dark, 1.05)}${roundTree(170, 12, near, dark, 0.75)}`;
}

/**
 * satisfies checks the parameters and results, but keeps the exact names as keys. With a plain
 * Record annotation they would widen to string, and Subject in scene.ts, which is made from these
 * keys, would accept any name.
 */
export const subjects = {
  balloon,
  bench,
  boats,
  books,
  bridge,
  chain,
  graduates,
  greenhouse,
  letters,
  lighthouse,
  oak,
  observatory,
  school,
  skyline,
  tents,
  train,
} satisfies Record<string, (colours: Colours, random: Random) => string>;
