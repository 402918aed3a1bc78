import { BLACK, WHITE } from "../color";
import { circle, group, type Markup, path, rect, times } from "../svg";
import { carve, cord, glyph, hole, mirrored } from "./carve";

const apart = { stroke: BLACK, strokeWidth: 18, paintOrder: "stroke", strokeLinejoin: "round" };

/** A lock as chests and gates of old have: a broad body under a square bar. */
const lock = (bar: Markup): string =>
  carve(
    [bar, path("M30 264Q30 224 70 224H442Q482 224 482 264V430Q482 470 442 470H70Q30 470 30 430Z", apart)],
    [
      path("M72 262H440V432H72Z", {}),
      circle(256, 330, 34, { fill: BLACK }),
      path("M256 340V396", { strokeWidth: 26 }),
      mirrored(path("M116 300Q150 290 156 320Q150 344 128 336", {})),
    ],
  );

const anvilBlock: Markup = () => [
  path("M116 330H396L424 500H88Z", {}),
  path("M64 208H448V282L398 346H114L64 282Z", apart),
];
const anvilSeams = path("M104 262H408M146 372L132 470M256 372V470M366 372L380 470", {});

/** What travellers and households of this land keep. */
export const belongings = {
  /** Sand that runs between two gourds of glass, in a frame with turned-up eaves. */
  hourglass: () =>
    carve(
      [
        mirrored(cord("M112 84V428", 26)),
        path("M148 84H364Q372 196 290 256Q372 316 364 428H148Q140 316 222 256Q140 196 148 84Z", apart),
        path("M28 30Q74 52 128 14H384Q438 52 484 30Q462 92 400 92H112Q50 92 28 30Z", apart),
        path("M84 420H428L462 500H50Z", apart),
      ],
      [
        hole("M180 112H332Q334 138 322 164H190Q178 138 180 112Z"),
        hole("M256 300Q316 334 332 382Q290 342 256 340Q222 342 180 382Q196 334 256 300Z"),
        cord("M256 262V338", 12),
        path("M110 460H402", {}),
      ],
    ),

  padlock: () => lock(cord("M126 236V118Q126 74 170 74H342Q386 74 386 118V236", 46)),

  "padlock-open": () => lock(cord("M126 236V92Q126 48 170 48H342Q386 48 386 92V146", 46)),

  /** All that a traveller owns, tied in a cloth. */
  bundle: () =>
    carve(
      [
        path("M256 150Q470 190 470 356Q462 492 256 494Q50 492 42 356Q42 190 256 150Z", {}),
        mirrored(path("M262 168Q214 96 100 24Q60 60 62 122Q120 182 262 196Z", apart)),
        path("M214 142Q256 118 298 142Q316 180 298 212Q256 232 214 212Q196 180 214 142Z", apart),
      ],
      [
        mirrored(path("M206 236Q110 262 86 350M218 240Q168 300 170 400M96 72Q130 120 196 156", {})),
        circle(256, 364, 52, {}),
        hole("M238 346H274V382H238Z"),
      ],
    ),

  /** The harp of the old court, with a phoenix for its head. */
  konghou: () =>
    carve(
      [
        path(
          "M292 108Q214 92 178 150Q150 214 176 300Q212 396 330 410V474Q140 468 96 306Q62 150 148 74Q210 24 304 50Z",
          {},
        ),
        path("M270 58Q300 10 352 26Q390 36 398 66L452 84L396 100Q372 128 330 120L276 108Z", apart),
        cord("M322 30Q300 4 262 6M346 26Q340 2 312 -6", 13),
        path("M300 400H478L492 482H286Z", apart),
        times(7, (string) =>
          cord(`M${[262, 214, 186, 172, 172, 184, 212][string]} ${92 + string * 44}L${462 - string * 20} 410`, 8),
        ),
      ],
      [circle(352, 66, 8, {}), path("M322 442H456M132 180Q112 250 142 326", {})],
    ),

  /** A banner that calls the dead. */
  "soul-banner": () =>
    carve(
      [
        cord("M84 20V506", 26),
        cord("M84 62H440", 22),
        circle(84, 22, 24, {}),
        path("M150 92H392V420L346 388L308 456L271 396L234 456L196 388L150 420Z", apart),
        cord("M436 66Q470 140 430 210T446 350", 17),
      ],
      [path("M176 118H366V356H176Z", { strokeWidth: 9 }), group({ transform: "translate(15)" }, glyph("魂", 232, 170))],
    ),

  /** A clod of the soil that grows by itself, in the shape of a heart. */
  "living-soil": () =>
    carve(
      [
        path(
          "M256 500Q52 384 50 262Q56 164 150 160Q222 162 256 220Q290 162 362 160Q456 164 462 262Q460 384 256 500Z",
          {},
        ),
        cord("M256 230V112", 18),
        path("M262 128Q270 20 400 16Q388 122 262 128ZM250 128Q232 44 120 50Q140 136 250 128Z", apart),
      ],
      [
        path("M118 262L172 296L152 350L216 378M394 250L336 300L366 356L300 402M256 300L238 344L270 384", {}),
        path("M278 112Q310 64 362 44M234 114Q196 84 160 76", { strokeWidth: 9 }),
      ],
    ),

  /** An iron block on its stump, with a blade in the making. */
  anvil: () =>
    carve(
      [
        anvilBlock,
        path("M20 176L380 130L470 154L392 186L24 212Z", apart),
        times(5, (spark) => path("M-9-46L0-104L9-46Z", { transform: `translate(196 150) rotate(${spark * 30 - 60})` })),
      ],
      anvilSeams,
    ),

  /** The smith's hammer as it strikes. */
  "anvil-impact": () =>
    carve(
      [
        group({ transform: "translate(0 20)" }, anvilBlock),
        group(
          { transform: "rotate(24 236 120)" },
          rect(-20, 84, 250, 38, { rx: 16 }),
          rect(206, 14, 104, 178, { rx: 14, ...apart }),
        ),
        times(4, (spark) =>
          path("M-11-52L0-136L11-52Z", { transform: `translate(300 214) rotate(${spark * 27 + 8})` }),
        ),
      ],
      group({ transform: "translate(0 20)" }, anvilSeams),
    ),

  /** A box of brocade, tied with a cord whose knot and tassels hang over its front. */
  present: () =>
    carve(
      [
        path("M96 60H416L492 158H20Z", {}),
        path("M16 168H496V252H16Z", apart),
        path("M44 262H468V500H44Z", apart),
        mirrored([
          path("M238 330L196 462L220 452L242 468L256 350Z", apart),
          circle(170, 262, 40, { fill: "none", stroke: BLACK, strokeWidth: 56 }),
          circle(170, 262, 40, { fill: "none", stroke: WHITE, strokeWidth: 24 }),
        ]),
        path("M256 176L342 262L256 348L170 262Z", apart),
      ],
      [
        path("M256 214L304 262L256 310L208 262ZM232 238L280 286M280 238L232 286", { strokeWidth: 11 }),
        path("M236 60L230 166M276 60L282 166", {}),
        mirrored(path("M84 420V460H124", {})),
      ],
    ),

  /** The key of an old lock: a long bar with its teeth at the end, and a cloud for its handle. */
  key: () =>
    group(
      { transform: "rotate(-42 256 256)" },
      carve(
        [
          path(
            "M256 4Q312 8 312 60Q372 68 366 128Q352 188 292 180L280 212H232L220 180Q160 188 146 128Q140 68 200 60Q200 8 256 4Z",
            {},
          ),
          rect(224, 204, 64, 30, { rx: 8 }),
          path("M236 226H276V508H140V472H176V436H140V402H236Z", {}),
        ],
        [hole("M256 52Q286 94 256 136Q226 94 256 52Z"), mirrored(circle(196, 120, 20, { fill: BLACK }))],
      ),
    ),

  /** A steelyard, as every market stall has one: a pan, a beam with its marks, and a weight that slides. */
  scales: () =>
    carve(
      [
        path("M24 214L30 176L494 84L500 104L28 218Z", {}),
        cord("M150 176Q130 110 168 84Q204 70 206 44", 15),
        circle(206, 34, 24, {}),
        cord("M60 200L16 372M60 200L200 372M60 200L108 372", 11),
        path("M-4 366H222Q204 444 108 446Q12 444-4 366Z", apart),
        cord("M366 112V214", 13),
        path("M344 206H388L414 244V344Q366 370 318 344V244Z", apart),
      ],
      [
        [236, 280, 324, 410, 452].map((x) => circle(x, 152 - (x - 236) * 0.2, 7, { fill: BLACK, stroke: "none" })),
        path("M330 258H402M36 390H182", { strokeWidth: 11 }),
      ],
    ),

  /** A candle on its stand of bronze. */
  "candle-flame": () =>
    carve(
      [
        path("M256 4Q330 84 312 138Q298 172 256 174Q214 172 200 138Q182 84 256 4Z", {}),
        path(
          "M192 206Q256 178 320 206V300Q336 318 326 348Q306 358 300 330V376H212V322Q204 366 180 344Q174 312 192 296Z",
          apart,
        ),
        path("M130 368H382Q374 414 300 420H212Q138 414 130 368Z", apart),
        path("M232 414H280L300 458H212Z", {}),
        path("M140 508Q146 456 216 452H296Q366 456 372 508Z", apart),
      ],
      [hole("M256 76Q290 122 276 144Q256 160 236 144Q222 122 256 76Z"), path("M232 232V280", {})],
    ),
};
