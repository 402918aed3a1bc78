/*
 * Draws people from a few shared figures, which are placed alone, in groups or before a halo. The
 * figures without parameters are functions passed on uncalled, as `Markup` may be a function,
 * while `face` must be called because it takes an optional beard. A figure that stands before
 * another goes through `inFront`, which paints a widened black copy of its shape and then the
 * drawing itself. Several entries put the result of one `carve` inside another, so that result has
 * to remain usable as `Markup`.
 */
import { BLACK, WHITE } from "../color";
import { circle, ellipse, group, type Markup, path, polar, rect, star, times } from "../svg";
import { carve, cord, hole, mirrored } from "./carve";

/**
 * Used for the arms and the fist of the salute, which lie over the robe and over each other. The
 * fill hides the inner half of the stroke, so a gap of 10 shows around each, and the fist comes
 * last to lie in front of both arms.
 */
const apart = { stroke: BLACK, strokeWidth: 20, strokeLinejoin: "round", paintOrder: "stroke" };

/** Head and shoulders, with the hair in a pinned knot. */
const bust: Markup = () => [
  ellipse(256, 62, 46, 40, {}),
  rect(176, 84, 160, 16, { rx: 8 }),
  path("M152 250Q136 96 256 92Q376 96 360 250Q372 300 390 326H122Q140 300 152 250Z", {}),
  path("M30 512Q34 372 190 334H322Q478 372 482 512Z", {}),
];
/**
 * These lines are laid over `bust` and share its coordinates, so both must be moved or scaled
 * together. The beard goes last because it has to cover the chin and the collar lines, which begin
 * at 340. When no beard is given, its place in the list is undefined and adds nothing.
 */
const face = (beard?: Markup): Markup => [
  path("M182 226Q176 172 206 166Q256 184 306 166Q336 172 330 226Q326 306 256 324Q186 306 182 226Z", {}),
  path("M196 340L300 512M316 340L240 434M168 346L272 512M344 346L262 462", {}),
  mirrored(path("M120 420L106 512", {})),
  mirrored(path("M206 222Q224 236 242 222", {})),
  beard,
];

/**
 * The white fill blots out the chin and collar lines that `face` has drawn beneath it, down to
 * 468. The strands and the moustache follow in a second path, since the fill would hide them if
 * they came first.
 */
const beard: Markup = () => [
  path("M196 268Q256 250 316 268Q322 380 256 468Q190 380 196 268Z", { fill: WHITE, stroke: BLACK }),
  path("M256 300V420M226 300L236 380M286 300L276 380M210 264Q256 236 302 264", {}),
];

/** In front of what was drawn before, with a gap around it. */
const inFront = (transform: string, shape: Markup, drawing: Markup): Markup => [
  group({ transform, fill: BLACK, stroke: BLACK, strokeWidth: 42 }, shape),
  group({ transform }, drawing),
];

/**
 * The giant serves as both shape and drawing for `inFront`, so the black copy has just his outline
 * and clears a margin of half its 42 wide stroke from the halo and flames behind him. The eleven
 * flames are painted earlier, from -105 to 105 degrees in steps of 21. His features are in the
 * second argument of `carve` and must follow if the head moves.
 */
const giant: Markup = () => [
  ellipse(256, 34, 30, 27, {}),
  rect(206, 52, 100, 13, { rx: 6 }),
  path("M194 140Q186 66 256 62Q326 66 318 140Q316 216 256 232Q196 216 194 140Z", {}),
  mirrored(path("M200 136Q178 130 178 160Q182 196 202 198Z", {})),
  path("M214 214H298Q316 244 372 250Q446 264 456 350V512H56V350Q66 264 140 250Q196 244 214 214Z", {}),
];
/**
 * The clouds come after the mountains and hide their feet. They set a stroke of their own, and
 * that takes precedence over the one inherited from the black group in `inFront`: the mountains
 * clear a margin of 21 before the giant's robe, but the clouds only 9.
 */
const peaks: Markup = () => [
  path("M0 512L76 398L124 452L150 430L216 512ZM310 512L376 438L404 466L444 404L512 512Z", {}),
  path("M60 512Q60 476 108 482Q128 446 170 470Q210 440 240 476Q276 448 312 476Q350 448 380 480Q444 472 452 512Z", {
    stroke: BLACK,
    strokeWidth: 18,
    paintOrder: "stroke",
  }),
];

/**
 * This returns a finished drawing and is used twice: as an entry of its own and, called, inside
 * `aura`. There it is scaled by .64 and moved by 92, 84, which puts its middle at 255.84 and its
 * top near 89, just inside the ring of radius 168 around 256, 256. A taller figure would cross
 * that ring. The lotus petals are painted after the crossed legs and overlap them.
 */
const meditation = () =>
  carve(
    [
      ellipse(256, 30, 24, 22, {}),
      rect(214, 42, 84, 9, { rx: 4 }),
      path("M206 110Q200 46 256 44Q312 46 306 110Q300 158 256 164Q212 158 206 110Z", {}),
      path("M214 168H298Q372 184 388 262L436 350Q256 420 76 350L124 262Q140 184 214 168Z", {}),
      path("M40 380Q60 320 150 336Q256 380 362 336Q452 320 472 380Q440 412 256 412T40 380Z", {}),
      mirrored([
        path("M256 500Q190 490 196 428Q230 418 256 424Z", {}),
        path("M206 500Q110 492 108 424Q160 414 190 426Z", {}),
        path("M130 490Q40 472 20 404Q70 400 100 420Z", {}),
      ]),
      cord("M256 424V500", 10),
    ],
    [
      mirrored(path("M222 108Q232 116 242 108", { strokeWidth: 8 })),
      path("M222 170L278 262M290 170L240 232", {}),
      mirrored(path("M176 236Q180 300 232 322M150 340Q190 318 232 326M256 500V428", {})),
      circle(256, 326, 18, {}),
    ],
  );

/** The people of this heaven. */
export const people = {
  // The whole result is reused for the three friends. The two at the back, at scale .56, have
  // their middles near 127 and 385; the one in front, at .68, has his near 256 and is painted
  // last, so that his black margin cuts into both.
  immortal: () => carve(bust, face()),

  /** An old master with a long beard. */
  elder: () => carve(bust, face(beard)),

  "three-friends": () =>
    carve([
      group({ transform: "translate(-16 76) scale(.56)" }, carve(bust, face())),
      group({ transform: "translate(242 76) scale(.56)" }, carve(bust, face())),
      inFront("translate(82 116) scale(.68)", bust, carve(bust, face())),
    ]),

  /** One of the lords of the stars, in the light around his head. */
  "star-lord": () =>
    carve([
      circle(256, 214, 196, { fill: "none", stroke: WHITE, strokeWidth: 14 }),
      [-72, -36, 0, 36, 72].map((turn) => star(...polar(256, 214, 196, turn), 40, 17, 5, {})),
      inFront("translate(72 132) scale(.72)", bust, carve(bust, face(beard))),
    ]),

  /** The god of wealth in his official's hat, with an ingot before him. */
  "wealth-god": () =>
    carve(
      [
        path("M160 176Q150 20 256 14Q362 20 352 176Z", {}),
        mirrored(path("M170 140L112 108Q96 40 32 18Q-2 24 12 66Q44 112 106 126L170 164Z", {})),
        path("M166 170H346Q356 290 256 330Q156 290 166 170Z", {}),
        path("M20 512Q24 356 190 310H322Q488 356 492 512Z", {}),
        path("M100 396Q122 486 190 504H322Q390 486 412 396Q340 446 256 446T100 396Z", {
          stroke: BLACK,
          strokeWidth: 26,
          paintOrder: "stroke",
        }),
        path("M186 428Q196 366 256 364T326 428Q256 452 186 428Z", {
          stroke: BLACK,
          strokeWidth: 20,
          paintOrder: "stroke",
        }),
      ],
      [
        path("M158 172H354M166 128H346", {}),
        circle(256, 84, 20, {}),
        mirrored(path("M196 212Q214 198 232 212M248 262Q206 250 186 282Q172 296 156 290", {})),
        path("M256 288V340M232 290L238 330M280 290L274 330", {}),
      ],
    ),

  /** The spirit that wakes in a weapon: a child with two buns, whose body is a flame. */
  "spirit-child": () =>
    carve(
      [
        mirrored([
          path("M78 330Q-6 210 66 92Q70 150 106 168Q84 240 124 300Z", {}),
          circle(158, 96, 46, { stroke: BLACK, strokeWidth: 12 }),
        ]),
        path(
          "M180 262H332Q420 330 372 412Q334 470 242 462Q300 500 352 490Q280 528 208 496Q120 452 130 360Q138 300 180 262Z",
          {},
        ),
        path("M256 76Q372 80 376 190Q372 290 256 298Q140 290 136 190Q140 80 256 76Z", {
          stroke: BLACK,
          strokeWidth: 16,
        }),
      ],
      [
        path("M142 176Q200 172 230 116Q290 176 370 172", {}),
        mirrored(ellipse(208, 212, 15, 20, { fill: BLACK, stroke: "none" })),
        path("M236 252Q256 268 276 252", { strokeWidth: 10 }),
        path("M206 312L256 364L306 312", {}),
        circle(256, 398, 18, {}),
      ],
    ),

  /** An immortal grown as high as the sky: clouds and peaks reach to his chest. */
  "sky-giant": () =>
    carve(
      [
        circle(256, 176, 150, { fill: "none", stroke: WHITE, strokeWidth: 14 }),
        times(11, (flame) =>
          path("M-22 0Q-26-34 10-56Q4-28 22 0Z", {
            transform: `translate(256 176) rotate(${flame * 21 - 105}) translate(0 -166)`,
          }),
        ),
        inFront("", giant, giant),
        inFront("", peaks, peaks),
      ],
      [
        path("M196 122Q226 92 256 104Q286 92 316 122", { strokeWidth: 11 }),
        mirrored([
          path("M214 150Q228 162 242 150", { strokeWidth: 10 }),
          path("M204 246L256 322M74 316Q118 268 172 296Q178 344 132 372", {}),
        ]),
        path("M256 116V132M238 196Q256 206 274 196", { strokeWidth: 10 }),
        circle(256, 344, 22, {}),
      ],
    ),

  /** A merry face in a speech bubble, for what is said without words. */
  "merry-face": () =>
    carve(path("M256 20Q486 32 492 226Q486 420 256 432L214 430L120 500L136 408Q24 358 20 226Q26 32 256 20Z", {}), [
      mirrored(path("M122 216Q160 150 198 216", { strokeWidth: 28 })),
      hole("M148 270Q256 318 364 270Q348 372 256 372T148 270Z"),
    ]),

  /** The greeting of this land: a fist in the other hand, before the breast. */
  salute: () =>
    carve(
      [
        ellipse(256, 34, 34, 30, {}),
        rect(196, 52, 120, 14, { rx: 7 }),
        path("M172 178Q164 66 256 62Q348 66 340 178Q334 238 256 252Q178 238 172 178Z", {}),
        path("M40 512Q40 322 190 262H322Q472 322 472 512Z", {}),
        mirrored(path("M224 350Q150 316 92 352Q20 400 4 512H176Q186 452 234 438Z", apart)),
        path("M188 322Q196 286 230 292L256 278Q318 274 328 318L334 398Q326 450 268 452Q196 452 186 400Z", apart),
      ],
      [
        path("M194 148Q226 112 256 124Q286 112 318 148", { strokeWidth: 11 }),
        mirrored(path("M208 180Q222 192 238 180", { strokeWidth: 11 })),
        path("M236 218Q256 230 276 218", { strokeWidth: 10 }),
        path("M256 282V376M188 344H250M188 376H250M192 408H250M256 376Q300 380 330 360", { strokeWidth: 11 }),
      ],
    ),

  /** An immortal in meditation, on a lotus. */
  meditation,

  /** The light around one who meditates. */
  aura: () =>
    carve([
      times(20, (ray) =>
        path(ray % 2 ? "M256 34L266 74H246Z" : "M256 0L270 74H242Z", { transform: `rotate(${ray * 18} 256 256)` }),
      ),
      circle(256, 256, 168, { fill: "none", stroke: WHITE, strokeWidth: 12 }),
      group({ transform: "translate(92 84) scale(.64)" }, meditation()),
    ]),
};
