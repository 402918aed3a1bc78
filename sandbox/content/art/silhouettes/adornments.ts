import { BLACK, WHITE } from "../color";
import { circle, ellipse, group, type Markup, path, polar, rect, times } from "../svg";
import { attire } from "./attire";
import { beasts } from "./beasts";
import { carve, cord, glyph, mirrored } from "./carve";

const apart = { stroke: BLACK, strokeWidth: 16, paintOrder: "stroke", strokeLinejoin: "round" };

/** A lion's face in relief. */
const lionAt = (x: number, y: number, scale: number): Markup => [
  circle(x, y, 270 * scale, { fill: BLACK }),
  group({ transform: `translate(${x} ${y}) scale(${scale}) translate(-256 -250)` }, beasts.lion()),
];

const band: Markup = () => [
  path("M20 176Q256 96 492 176", { fill: "none", stroke: WHITE, strokeWidth: 30 }),
  path("M4 172Q256 286 508 172V282Q256 404 4 282Z", apart),
];
const armGuard: Markup = () => [
  path("M112 96Q180 20 256 64Q332 20 400 96L368 164H144Z", {}),
  path("M140 152H372L332 440H180Z", apart),
  path("M168 428H344L352 492H160Z", apart),
];

/** A bead, apart from its neighbours. */
const bead = ([x, y]: readonly [number, number], radius: number): string =>
  circle(x, y, radius, { stroke: BLACK, strokeWidth: 10, paintOrder: "stroke" });

/** What the immortals of this court wear on their bodies. */
export const adornments = {
  /** A belt of jade plaques, by which a lord's rank is known. */
  "jade-belt": () =>
    carve(
      [
        band,
        [-2, 2, -1, 1].map((place) => rect(216 + place * 96, 224 - 9 * place * place, 76, 84, { rx: 10, ...apart })),
        rect(196, 214, 120, 132, { rx: 18, ...apart }),
      ],
      [rect(218, 236, 76, 88, { rx: 8 }), path("M234 292Q234 256 256 256T278 292Q256 314 234 292Z", {})],
    ),

  /** A sash of silk, tied in front. */
  "silk-sash": () =>
    carve(
      [
        band,
        path("M232 276L176 500L226 476L258 506L266 276Z", apart),
        path("M252 276L286 496L328 456L374 478L296 270Z", apart),
        mirrored(path("M256 252Q176 170 112 214Q96 262 128 306Q190 326 256 270Z", apart)),
        ellipse(256, 260, 42, 38, apart),
      ],
      [
        mirrored(path("M220 256Q176 238 146 252M52 214Q70 250 62 284", {})),
        path("M226 330L208 440M296 330L318 430", {}),
      ],
    ),

  /** A warrior's belt, with a lion for its buckle. */
  "beast-belt": () =>
    carve([band, lionAt(256, 260, 0.44)], mirrored(path("M30 204Q80 232 120 240M30 254Q80 284 120 292", {}))),

  /** A lock on a ring for the neck, which holds fast whoever wears it to a long life. */
  "longevity-lock": () =>
    carve(
      [
        path("M176 34A164 164 0 1 0 336 34", { fill: "none", stroke: WHITE, strokeWidth: 26, strokeLinecap: "round" }),
        [176, 256, 336].map((x) => [cord(`M${x} 420V470`, 8), circle(x, 480, 19, {})]),
        path(
          "M256 284Q286 254 322 280Q380 270 400 322Q410 400 340 424Q300 448 256 430Q212 448 172 424Q102 400 112 322Q132 270 190 280Q226 254 256 284Z",
          apart,
        ),
      ],
      [glyph("寿", 356, 108), mirrored(path("M150 326Q136 356 158 386", {}))],
    ),

  /** Strings of beads, with pendants over the breast. */
  "bead-collar": () =>
    carve([
      times(15, (index) => bead(polar(256, 140, 224, 102 + index * 11.2), 21)),
      times(11, (index) => bead(polar(256, 96, 168, 106 + index * 14.8), 16)),
      [-1, 1].map((side) => [cord(`M${256 + side * 92} 352V420`, 8), bead([256 + side * 92, 428], 20)]),
      path("M256 300Q306 344 298 392Q290 430 256 444Q222 430 214 392Q206 344 256 300Z", apart),
      [-16, 0, 16].map((sway) => cord(`M256 446L${256 + sway * 1.6} 506`, 10)),
      circle(256, 382, 18, { fill: BLACK }),
    ]),

  /** What archers and swordsmen lace round their forearms. */
  "arm-guard": () =>
    group(
      { transform: "translate(256 256) rotate(24) scale(.98) translate(-256 -262)" },
      carve(armGuard, [
        path("M256 100V70M184 112Q210 84 236 108M328 112Q302 84 276 108", {}),
        path("M216 196L296 246M296 196L216 246M218 266L294 316M294 266L218 316M222 336L290 386M290 336L222 386", {}),
        path("M190 460H322", {}),
      ]),
    ),

  /** A forearm's guard that a lion's face adorns. */
  "beast-guard": () =>
    group(
      { transform: "translate(256 256) rotate(24) scale(.98) translate(-256 -262)" },
      carve([armGuard, lionAt(256, 236, 0.4)], path("M190 460H322M196 372H316M192 400H320", {})),
    ),

  /** A ring of jade for an archer's thumb. */
  "thumb-ring": () =>
    carve(
      [path("M70 150H442V372Q400 470 256 474Q112 470 70 372Z", {}), ellipse(256, 150, 186, 92, apart)],
      [
        ellipse(256, 146, 126, 52, { fill: BLACK }),
        path("M74 268Q256 372 438 268M80 388Q256 478 432 388", { strokeWidth: 9 }),
        path(
          "M124 340Q120 310 148 316Q170 330 154 348M256 390Q240 354 272 354Q296 366 274 388M388 340Q392 310 364 316Q342 330 358 348",
          {},
        ),
      ],
    ),

  /** A warrior's boots, plated to the knee. */
  "war-boots": () =>
    carve(
      [
        path("M112 34Q220 -4 334 34L316 268Q330 320 424 328Q488 324 504 262Q520 390 470 432H136Z", {}),
        path("M120 440H484Q478 490 440 490H120Z", {}),
      ],
      [
        path("M122 88Q220 52 330 88M128 160Q220 130 322 160M132 232Q220 206 316 232M136 306Q220 282 320 306", {}),
        path("M350 346L332 430M416 352L404 430", {}),
        circle(222, 372, 26, {}),
      ],
    ),

  /** A pearl held by a ring of gold. */
  "pearl-ring": () =>
    carve(
      [
        circle(256, 330, 138, { fill: "none", stroke: WHITE, strokeWidth: 50 }),
        mirrored(path("M256 226Q150 240 128 150Q150 178 176 164Q168 128 190 104Q196 170 256 190Z", apart)),
        circle(256, 128, 76, apart),
      ],
      [
        path("M218 122Q222 90 256 86", {}),
        mirrored(path("M122 296L158 308M114 356L152 348M144 424L176 398", { strokeWidth: 9 })),
      ],
    ),

  /** A cloak under a collar of clouds. */
  cape: () =>
    carve(
      [
        path(
          "M186 92H326Q426 250 486 452Q430 500 372 470Q316 512 256 480Q196 512 140 470Q82 500 26 452Q86 250 186 92Z",
          {},
        ),
        path(
          "M256 30Q300 30 320 62Q378 62 384 118Q420 160 374 196Q340 214 318 188Q300 236 256 238Q212 236 194 188Q172 214 138 196Q92 160 128 118Q134 62 192 62Q212 30 256 30Z",
          apart,
        ),
      ],
      [
        path("M212 70Q256 96 300 70", {}),
        circle(256, 150, 18, {}),
        mirrored(path("M164 126Q142 150 166 168M172 260Q130 360 116 440M224 270Q206 380 204 460", {})),
      ],
    ),

  /** Plates for the shoulders, in the jaws of lions. */
  "shoulder-armor": () =>
    carve(
      mirrored([
        path("M8 300Q20 420 92 488L204 420L220 300Z", {}),
        path("M226 150Q256 140 260 170V214L222 226Z", {}),
        lionAt(120, 196, 0.46),
      ]),
      mirrored(path("M28 356Q110 380 214 350M54 416Q120 424 206 394", {})),
    ),

  /** A general's armour with a lion on its belly. */
  "beast-armor": () => carve([group({}, attire["general-armor"]()), lionAt(256, 284, 0.3)]),
};
