import { BLACK } from "../color";
import { circle, ellipse, group, path, rect, times } from "../svg";
import { carve, cord, hole, mirrored } from "./carve";

/** Vessels and lamps of bronze, clay and jade. */
export const vessels = {
  /** The bronze tripod that a realm is won with. */
  ding: () =>
    carve(
      [
        mirrored([
          cord("M112 190V84Q112 56 140 56H168Q194 56 194 84V190", 30),
          path("M120 340L88 490H150L192 380Z", {}),
        ]),
        rect(54, 164, 404, 48, { rx: 10 }),
        path("M78 214H434Q450 330 372 392H140Q62 330 78 214Z", {}),
        path("M222 380H290L280 496H232Z", {}),
      ],
      [
        path("M70 218H442M104 342H408", {}),
        path("M256 240V322", {}),
        mirrored([path("M226 252H146V312H204V280H176", {}), path("M112 252V312", {})]),
      ],
    ),

  /** The furnace of elixirs, with fire in its belly. */
  cauldron: () =>
    carve(
      [
        path("M256 6Q284 34 272 62H240Q228 34 256 6Z", {}),
        path("M132 152Q150 66 256 60Q362 66 380 152Z", {}),
        rect(92, 146, 328, 40, { rx: 14 }),
        path("M106 190H406Q462 300 386 406H126Q50 300 106 190Z", {}),
        mirrored([path("M128 388L92 500H154L196 400Z", {}), cord("M96 232Q30 226 34 284T84 320", 24)]),
      ],
      [
        path("M100 190H412M166 128Q256 108 346 128", {}),
        path("M130 400H382", {}),
        hole("M256 222Q272 262 304 282Q330 330 294 366H218Q180 332 206 290Q222 300 226 312Q226 262 256 222Z"),
        mirrored(path("M150 246Q134 300 152 348", {})),
      ],
    ),

  /** The bowl that gathers treasure, heaped with ingots. */
  "jewel-bowl": () =>
    carve(
      [
        [
          [256, 88],
          [150, 158],
          [362, 158],
          [256, 172],
        ].map(([x, y]) =>
          path("M-96-26Q-46 6-40-14Q0-72 40-14Q46 6 96-26Q78 52 0 52T-96-26Z", {
            transform: `translate(${x} ${y})`,
            stroke: BLACK,
            strokeWidth: 14,
            paintOrder: "stroke",
          }),
        ),
        rect(26, 212, 460, 46, { rx: 22, stroke: BLACK, strokeWidth: 14, paintOrder: "stroke" }),
        path("M56 262H456Q448 400 336 434H176Q64 400 56 262Z", {}),
        path("M186 430H326L352 490H160Z", {}),
      ],
      [
        path("M60 264H452M180 438H332", {}),
        circle(256, 346, 52, {}),
        hole("M238 328H274V364H238Z"),
        mirrored(path("M100 322Q128 290 156 322T190 346M128 370Q150 350 172 378", {})),
      ],
    ),

  /** The gourd of wine, elixirs and demons. */
  gourd: () =>
    carve(
      [
        cord("M250 58Q236 20 290 12", 24),
        path(
          "M256 50Q340 58 346 146Q344 196 306 228Q424 268 424 380Q412 500 256 504Q100 500 88 380Q88 268 206 228Q168 196 166 146Q172 58 256 50Z",
          {},
        ),
        cord("M326 236Q408 232 402 300", 16),
      ],
      [
        path("M190 222Q256 262 322 222M182 248Q256 290 330 248", {}),
        path("M136 372Q142 310 192 292M206 140Q210 104 240 94", { strokeWidth: 18 }),
      ],
    ),

  /** A slender vase of jade with a sprig of willow. */
  "jade-vase": () =>
    carve(
      [
        cord("M262 130Q290 60 400 40M300 76Q370 90 420 130M276 100Q240 40 190 24", 12),
        [
          [404, 40, -12],
          [360, 50, 40],
          [420, 128, 40],
          [372, 98, -10],
          [196, 26, 30],
          [226, 62, -20],
        ].map(([x, y, turn]) => ellipse(x ?? 0, y ?? 0, 30, 10, { transform: `rotate(${turn} ${x} ${y})` })),
        path(
          "M206 132H306Q312 156 290 166V216Q376 250 376 344Q376 430 306 470L320 500H192L206 470Q136 430 136 344Q136 250 222 216V166Q200 156 206 132Z",
          {},
        ),
      ],
      [
        path("M216 172H296M196 248Q256 270 316 248M200 470H312", {}),
        path("M174 356Q200 316 230 346T286 346T338 350M182 396Q206 366 234 388T282 388T330 394", {}),
      ],
    ),

  /** The three-legged cup from which the gods are offered wine. */
  "wine-cup": () =>
    carve(
      [
        path(
          "M40 92Q150 150 250 140Q380 130 484 40Q462 180 380 214L372 300Q330 352 256 352T140 300L132 208Q70 170 40 92Z",
          {},
        ),
        cord("M206 150V60M306 140V50", 16),
        circle(206, 56, 22, {}),
        circle(306, 46, 22, {}),
        path("M154 318L96 500H138L206 344ZM358 318L416 500H374L306 344ZM236 344H276L268 500H244Z", {}),
        cord("M372 210Q450 214 436 270T370 290", 20),
      ],
      [
        path("M134 206Q256 236 378 206M146 300Q256 328 366 300", {}),
        path("M180 246V276H226V252M332 246V276H286V252M256 240V290", {}),
      ],
    ),

  /** A temple's bell, with its bosses and a scalloped rim. */
  "bronze-bell": () =>
    carve(
      [
        cord("M206 78Q200 20 256 20T306 78", 28),
        path(
          "M256 66Q396 74 404 230Q408 366 446 452Q398 496 350 458Q304 500 256 462Q208 500 162 458Q114 496 66 452Q104 366 108 230Q116 74 256 66Z",
          {},
        ),
      ],
      [
        path("M122 166Q256 190 390 166M106 300Q256 326 406 300M90 400Q256 428 422 400", {}),
        times(5, (index) =>
          [214, 262].map((y) => circle(152 + index * 52, y - 3 * Math.abs(index - 2), 13, { strokeWidth: 9 })),
        ),
        circle(256, 364, 24, {}),
      ],
    ),

  /** A lamp whose flame stands in an open lotus. */
  "lotus-lamp": () =>
    carve(
      [
        path("M256 6Q270 70 312 108Q350 168 306 222H206Q164 176 196 122Q212 134 222 152Q216 70 256 6Z", {}),
        path("M256 206Q326 270 300 372H212Q186 270 256 206Z", {}),
        mirrored([
          path("M206 372Q130 330 140 226Q196 250 222 300Z", {}),
          path("M200 382Q70 372 34 262Q120 258 190 340Z", {}),
        ]),
        path("M150 372H362L316 416H196ZM232 410H280V452H232ZM150 500Q160 452 256 448T362 500Z", {}),
      ],
      [
        hole("M256 130Q284 166 276 196H236Q228 166 256 130Z"),
        mirrored(path("M212 362Q190 290 232 236M196 368Q130 340 96 300", {})),
        path("M158 380H354M200 472H312", {}),
      ],
    ),

  /** A tripod of incense on the terraces of an altar. */
  "star-altar": (): string =>
    carve(
      [
        group({ transform: "translate(106 66) scale(0.586)" }, vessels.ding()),
        path("M116 372H396V410H456V452H506V502H6V452H56V410H116Z", { stroke: BLACK, strokeWidth: 12 }),
        cord("M206 66Q186 40 206 8M256 62Q236 34 256 2M306 66Q286 40 306 8", 15),
      ],
      path("M116 410H396M56 452H456M226 384V500M286 384V500", {}),
    ),
};
