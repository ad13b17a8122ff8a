/*
 * Draws five scenes as SVG, each a `Landscape` with its own colours and figures. SVG paints in
 * document order: sky, sun and far hills come first, then the scene's children, and the near
 * ground last. The ground therefore covers the lower ends of people and buildings, which must
 * reach below its edge or they would seem to float. All coordinates belong to a view of 390 by
 * 844, which is scaled to cover the frame and cropped evenly on opposite sides.
 */
import type { ReactNode } from 'react';

interface Palette {
  sky: string;
  sun: string;
  far: string;
  near: string;
}

/** A landscape that fills its frame. Its middle is always visible. */
function Landscape({ sky, sun, far, near, children }: Palette & { children: ReactNode }) {
  return (
    <svg viewBox="0 0 390 844" preserveAspectRatio="xMidYMid slice" aria-hidden="true">
      <rect width="390" height="844" fill={sky} />
      <circle cx="218" cy="236" r="62" fill={sun} />
      <path d="M0 430q90-70 195-20t195-40v474H0z" fill={far} />
      {children}
      <path d="M0 560q110-50 220-10t170-20v314H0z" fill={near} />
    </svg>
  );
}

/**
 * Relative commands, to follow an `M` at the left end of the arch. After `M214 424`, the window
 * reaches from 214 to 232 across and from 415 to 446 down. In this module, the name hides the
 * global `window`.
 */
const window = 'a9 9 0 0 1 18 0v22h-18z';

export function SchoolScene() {
  return (
    <Landscape sky="#fbd0e0" sun="#fff4f8" far="#c70358" near="#43143a">
      <path d="M186 374l76-56 76 56v14h-10v180H196V388h-10z" fill="#5d1447" />
      <path d={`M214 424${window}M253 424${window}M292 424${window}`} fill="#f7b6cf" />
      <path d="M244 560v-50a18 18 0 0 1 36 0v50z" fill="#f7b6cf" />
      <path d="M262 318v-44l30 12-30 12" fill="#da0462" stroke="#5d1447" strokeWidth="4" strokeLinejoin="round" />
    </Landscape>
  );
}

/**
 * `x` is the middle of the person, and `y` lies 8 below the centre of the head. The body ends at
 * `y + 170`: 610 for a `y` of 440, well under the edge of the ground.
 */
function Person({ x, y, colour, face }: { x: number; y: number; colour: string; face: string }) {
  return (
    <g transform={`translate(${x} ${y})`}>
      <path d="M-32 170V52a32 32 0 0 1 64 0v118z" fill={colour} />
      <circle r="24" cy="-8" fill={face} />
    </g>
  );
}

export function FriendsScene() {
  return (
    <Landscape sky="#c9f1ed" sun="#f4fffd" far="#3cc9c0" near="#114a52">
      <Person x={104} y={440} colour="#da0462" face="#8a5a44" />
      <Person x={286} y={432} colour="#ffb454" face="#f0c3a2" />
      <Person x={194} y={414} colour="#17606a" face="#c98d6b" />
    </Landscape>
  );
}

export function ReunionScene() {
  // Spaced 49 apart around the middle, 195. The string is a curve that sags from 330 to 375, and
  // the formula for `cy` follows it 9 lower, so that the lamps hang from it: 384 in the middle,
  // about 358 at 48. If the string changes, the formula must too.
  const lamps = [48, 97, 146, 195, 244, 293, 342];
  return (
    <Landscape sky="#ffdcab" sun="#fff7e8" far="#f1879f" near="#5b2a5c">
      <path d="M110 440l85-70 85 70v140H110z" fill="#fff4e2" />
      <path d="M110 440l85-70 85 70-42 12-43-12-43 12z" fill="#da0462" />
      <path d="M173 560v-62a22 22 0 0 1 44 0v62z" fill="#7a3b70" />
      <path d="M0 330q195 90 390 0" fill="none" stroke="#7a3b70" strokeWidth="3" />
      {lamps.map((x) => (
        <circle key={x} cx={x} cy={339 + 45 * (1 - ((x - 195) / 195) ** 2)} r="8" fill="#da0462" />
      ))}
    </Landscape>
  );
}

export function MentorScene() {
  return (
    <Landscape sky="#d3e0f6" sun="#f7faff" far="#86a8df" near="#20375f">
      <path d="M120 590l112-236 128 236z" fill="#3f639f" />
      <path d="M232 354l30 55-24-10-14 14-18-4z" fill="#f7faff" />
      <path d="M232 356v-62l42 16-42 16" fill="#da0462" stroke="#20375f" strokeWidth="4" strokeLinejoin="round" />
      <path d="M206 560q70-20 28-52t6-56" fill="none" stroke="#d3e0f6" strokeWidth="6" strokeLinecap="round" strokeDasharray="2 15" />
      <Person x={92} y={452} colour="#ffb454" face="#8a5a44" />
    </Landscape>
  );
}

export function HomecomingScene() {
  // `x` is the left wall and `y` the top of the roof. `x` is also the key, so no two houses may
  // share it. Each is 88 wide, which leaves gaps of 24.
  const houses = [
    { x: 40, y: 440, colour: '#8d1f5e' },
    { x: 152, y: 400, colour: '#da0462' },
    { x: 264, y: 430, colour: '#a8034c' },
  ];
  return (
    <Landscape sky="#41264f" sun="#ffe9b8" far="#6a2a63" near="#241430">
      {houses.map(({ x, y, colour }) => (
        <g key={x} transform={`translate(${x} ${y})`}>
          <path d="M0 44L44 0l44 44v126H0z" fill={colour} />
          <path d={`M16 62${window}M54 62${window}`} fill="#ffd98a" />
        </g>
      ))}
    </Landscape>
  );
}
