import { BLACK, WHITE } from "../color";
import { circle, group, type Markup, path, rect } from "../svg";
import { carve, cord, glyph, hole, mirrored } from "./carve";

/** A coin with a square hole, whose rim is cut out of the coins behind it. */
const coin = (x: number, y: number, radius: number): Markup => [
  circle(x, y, radius + 12, { fill: BLACK }),
  circle(x, y, radius, {}),
  circle(x, y, radius * 0.8, { fill: "none", stroke: BLACK, strokeWidth: radius * 0.09 }),
  rect(x - radius * 0.3, y - radius * 0.3, radius * 0.6, radius * 0.6, { fill: BLACK }),
];

/** Money, papers, seals and other things that stand for a power. */
export const tokens = {
  "two-coins": () => carve([coin(176, 178, 168), coin(336, 330, 168)]),

  /** A heap of coins. */
  coins: () => carve([coin(256, 132, 122), coin(136, 300, 122), coin(376, 300, 122), coin(256, 382, 122)]),

  /** A board for go, with a game begun. */
  "go-board": () =>
    carve(
      [path("M116 60H396L490 372V430H22V372Z", {}), rect(60, 424, 70, 56, {}), rect(382, 424, 70, 56, {})],
      [
        path("M22 376H490M134 88H378L458 346H54Z", {}),
        path("M116 150H396M96 214H416M74 282H438M194 88L156 346M256 88V346M318 88L356 346", { strokeWidth: 8 }),
        [
          [186, 150],
          [256, 214],
          [348, 282],
        ].map(([x = 0, y = 0]) => circle(x, y, 24, { fill: BLACK, stroke: "none" })),
        [
          [326, 150],
          [172, 214],
        ].map(([x = 0, y = 0]) => circle(x, y, 20, { fill: WHITE })),
      ],
    ),

  /** An umbrella of oiled paper, with its bamboo handle. */
  umbrella: () =>
    carve(
      [
        path("M240 8H272V52H240Z", {}),
        path(
          "M256 44Q430 100 506 280Q460 262 424 288Q384 262 340 290Q300 264 256 292Q212 264 172 290Q128 262 88 288Q52 262 6 280Q82 100 256 44Z",
          {},
        ),
        rect(246, 286, 20, 218, {}),
        rect(236, 430, 40, 74, { rx: 8 }),
        rect(228, 322, 56, 22, { rx: 8 }),
      ],
      [
        path("M256 56V278M246 60Q180 140 172 276M266 60Q332 140 340 276M234 62Q110 140 88 272M278 62Q402 140 424 272", {
          strokeWidth: 9,
        }),
        path("M100 176Q256 120 412 176", {}),
      ],
    ),

  /** A hewn stone with a trigram in its face. */
  "rune-stone": () =>
    carve(
      [path("M148 18L356 34L488 196L414 442L300 496L108 430L28 150Z", {})],
      [
        path("M150 22L198 370L410 436M198 370L112 424", {}),
        group(
          { transform: "rotate(8 318 216)", fill: BLACK, stroke: "none" },
          rect(236, 128, 164, 32, {}),
          rect(236, 200, 68, 32, {}),
          rect(332, 200, 68, 32, {}),
          rect(236, 272, 164, 32, {}),
        ),
      ],
    ),

  /** A pearl that burns, as dragons chase it. */
  "crystal-ball": () =>
    carve(
      [
        path(
          "M256 4Q276 70 330 96Q320 60 346 30Q354 90 410 130Q402 100 420 76Q430 140 470 196Q496 260 480 330Q440 462 300 490H212Q72 462 32 330Q16 260 42 196Q82 140 92 76Q110 100 102 130Q158 90 166 30Q192 60 182 96Q236 70 256 4Z",
          {},
        ),
      ],
      [
        hole("M256 88Q276 130 322 142Q420 190 420 300Q410 450 256 460Q102 450 92 300Q92 190 190 142Q236 130 256 88Z"),
        circle(256, 304, 128, { fill: WHITE, stroke: "none" }),
        path("M180 290Q190 220 262 214M182 330Q190 350 204 364", { strokeWidth: 18 }),
      ],
    ),

  /** Bamboo lots in their cup. */
  "lot-sticks": () =>
    carve(
      [
        path(
          "M150 250L92 40L140 26L206 250ZM214 250L206 8H256L262 250ZM262 250L296 20L344 28L312 250ZM306 250L386 66L432 86L362 250Z",
          {},
        ),
        path("M120 236H392L372 488Q256 512 140 488Z", {}),
      ],
      [path("M120 240Q256 268 392 240M132 300H380M146 446Q256 468 366 446", {}), glyph("签", 372, 116)],
    ),

  /** A peach of immortality, its tip in the air. */
  peach: () =>
    carve(
      [
        path("M276 8Q296 84 386 146Q484 216 462 326Q434 438 256 444Q78 438 50 326Q28 216 126 146Q226 84 276 8Z", {}),
        mirrored(
          path("M262 440Q190 356 40 392Q88 508 262 484Z", { stroke: BLACK, strokeWidth: 20, paintOrder: "stroke" }),
        ),
      ],
      [path("M272 66Q196 200 246 380", {}), mirrored(path("M224 452Q150 428 92 420", {}))],
    ),

  /** A token of command: who holds it is obeyed. */
  "command-token": () =>
    carve(
      [
        path(
          "M256 14Q292 50 336 48Q388 48 384 104Q420 124 402 172V440Q402 496 346 496H166Q110 496 110 440V172Q92 124 128 104Q124 48 176 48Q220 50 256 14Z",
          {},
        ),
      ],
      [
        path("M150 180H362V430Q362 456 336 456H176Q150 456 150 430Z", {}),
        circle(256, 108, 24, {}),
        mirrored(path("M214 132Q170 138 164 104", {})),
        glyph("令", 318, 196),
      ],
    ),

  /** The list on which the names of the first are written. */
  "honour-roll": () =>
    carve(
      [
        cord("M150 66L256 14L362 66", 12),
        rect(60, 62, 392, 40, { rx: 20 }),
        rect(104, 94, 304, 340, {}),
        rect(60, 424, 392, 40, { rx: 20 }),
        cord("M104 470V500M408 470V500", 14),
      ],
      [path("M104 108H408M104 418H408M130 134H382V394H130Z", {}), glyph("榜", 264, 206)],
    ),

  /** A charm of yellow paper. */
  talisman: () =>
    carve(
      group(
        { transform: "rotate(9 256 256)" },
        path("M150 20H362V492L330 470L298 492L256 470L214 492L182 470L150 492Z", {}),
      ),
      group(
        { transform: "rotate(9 256 256)" },
        glyph("敕令", 118, 100),
        path("M186 190H326M186 216H326", {}),
        path(
          "M256 216V262M200 262H312V318H200ZM228 290H284M256 318V452M214 348Q180 400 214 440M298 348Q332 400 298 440",
          {
            strokeWidth: 15,
          },
        ),
        path("M222 372H290M222 410H290", {}),
      ),
    ),

  /** An emperor's seal of jade, with a beast for its handle. */
  "jade-seal": () =>
    carve(
      [
        path("M84 326H428V470H84ZM112 270H400V316H112Z", {}),
        path("M148 274Q120 180 186 150Q178 70 256 62Q334 70 326 150Q392 180 364 274Z", {}),
        cord("M364 226Q452 220 446 300", 14),
        path("M428 296H464L474 400H418Z", { stroke: BLACK, strokeWidth: 22, paintOrder: "stroke" }),
      ],
      [
        path("M84 321H428M112 270H400M124 362H388V434H124Z", {}),
        path("M164 398H200V380H240V416H276V380H316V416H352", {}),
        mirrored(path("M256 250Q186 254 184 206Q196 170 226 190Q238 214 214 216M190 152Q236 152 232 112", {})),
        circle(256, 128, 20, {}),
      ],
    ),

  /** The sceptre of good wishes, with a cloud for its head. */
  ruyi: () =>
    carve(
      [
        path("M60 230Q10 170 62 122Q60 50 138 54Q188 4 238 60Q300 90 262 150Q262 226 186 214Q120 276 60 230Z", {}),
        cord("M180 186Q230 270 320 300T456 440", 44),
        circle(452, 438, 42, {}),
        cord("M470 470L490 506M440 480L444 508", 10),
      ],
      [
        path("M106 204Q70 160 116 124Q136 84 180 100Q226 110 208 152Q196 190 152 176Q124 160 146 138", {}),
        path("M286 292Q306 264 330 282", {}),
        circle(452, 438, 18, {}),
      ],
    ),

  /** A brush on an inkstone. */
  "ink-brush": () =>
    carve(
      [
        path("M40 404Q44 372 90 372H422Q468 372 472 404L456 470Q256 500 56 470Z", {}),
        cord("M466 36L300 236", 34),
        path("M322 248L274 208Q206 236 176 356Q290 336 322 248Z", {}),
      ],
      [path("M90 408Q256 376 422 408Q256 444 90 408Z", {}), path("M330 242L276 196", {}), path("M418 66L448 92", {})],
    ),

  /** A scroll and the brush that writes on it. */
  "scroll-brush": () =>
    carve(
      [
        path("M92 76H352Q394 76 394 118V400H134V118Q134 76 92 76Z", {}),
        path("M92 70Q44 70 44 122V150H130V122Q130 70 92 70Z", {}),
        path("M110 404H400Q400 458 444 458H150Q110 458 110 404Z", {}),
        path("M400 404H484Q484 458 444 458Q400 458 400 404Z", {}),
        path("M500 84L476 64L318 252L350 280Z", { stroke: BLACK, strokeWidth: 24, paintOrder: "stroke" }),
        path("M312 258L346 288Q314 342 254 350Q270 294 312 258Z", {
          stroke: BLACK,
          strokeWidth: 24,
          paintOrder: "stroke",
        }),
      ],
      [path("M134 118V152M110 402H400M180 140H330M180 190H300M180 240H270M180 290H236M314 254L350 284", {})],
    ),
};
