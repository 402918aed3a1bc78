/*
 * Draws buildings, boats, a throne, a bridge and a well as solid shapes with lines laid over them.
 * `roof` works out a whole roof from its lower edge and its size; the gateway uses it for three
 * roofs, two of them by mirroring one, and the shop for one. Walls, beams and counters are plain
 * rectangles whose numbers are chosen to meet those roofs, so they do not follow when a roof is
 * moved. In the ferry the hat, the matted roof and the hull have black outlines, which part them
 * from what was painted before.
 */
import { BLACK, WHITE } from "../color";
import { circle, ellipse, path, rect, times } from "../svg";
import { carve, cord, hole, mirrored } from "./carve";

/** A roof with upturned eaves whose lower edge is at `eave`. */
const roof = (eave: number, half: number, height: number, x = 256): string => {
  // The ridge reaches half as far from the middle as `half` does. For the shop, 226 gives 113, so
  // the ridge runs from 143 to 369. The tile lines of the shop start at 148 and end their row at
  // 364 to stay within it, and need new numbers if the roof changes.
  const ridge = half * 0.5;
  // Since y grows downward, the height is taken from the eave: 178 and 108 give 70 for the shop.
  // The ridge beam adds 14 above that, so the roof really ends at 56, and whatever stands over it
  // must leave room for both.
  const top = eave - height;
  // The outline starts at the left tip, curves up to the ridge, goes round the beam, mirrors the
  // curve down to the right tip and returns along the lower edge. The tips lie 30 above the eave
  // and 14 beyond `half`, while the lower edge covers only nine tenths of `half`, and this
  // difference turns the corners up. The main roof of the gateway, with 122, 140 and 70, has its
  // tips at 102 and 410 on y 92, its ridge from 186 to 326 and its lower edge from 130 to 382.
  return path(
    `M${x - half - 14} ${eave - 30}Q${x - half * 0.76} ${eave - 24} ${x - ridge} ${top}V${top - 14}H${x + ridge}V${top}Q${x + half * 0.76} ${eave - 24} ${x + half + 14} ${eave - 30}L${x + half * 0.9} ${eave}H${x - half * 0.9}Z`,
    {},
  );
};

/** What is built in this heaven, and what sails it. */
export const places = {
  /** A memorial gateway with three roofs. */
  "temple-gate": () =>
    carve(
      [
        roof(122, 140, 70),
        mirrored([roof(214, 84, 50, 104), rect(48, 210, 34, 262, {}), rect(152, 118, 40, 354, {})]),
        rect(180, 122, 152, 94, {}),
        rect(40, 232, 432, 40, {}),
        mirrored([rect(30, 456, 70, 36, {}), rect(134, 456, 76, 36, {})]),
      ],
      [
        path("M206 142H306V196H206Z", {}),
        path("M186 226H326M60 252H140M372 252H452M206 252H306", {}),
        mirrored(path("M142 128V224M202 128V224", { strokeWidth: 9 })),
      ],
    ),

  /** A shop under a tiled roof, with lanterns over its counter. */
  shop: () =>
    carve(
      [
        roof(178, 226, 108),
        rect(66, 170, 34, 300, {}),
        rect(412, 170, 34, 300, {}),
        rect(66, 344, 380, 126, {}),
        rect(40, 466, 432, 28, {}),
        rect(176, 176, 160, 62, {}),
        mirrored([cord("M140 176V214", 9), ellipse(140, 246, 34, 38, {}), cord("M140 284V314", 9)]),
        path("M218 344Q206 290 236 276H276Q306 290 294 344Z", {}),
      ],
      [
        path("M76 174H436M66 378H446M196 196H316M196 218H316", {}),
        times(7, (tile) => path(`M${148 + tile * 36} 82L${112 + tile * 48} 146`, { strokeWidth: 9 })),
        path("M160 392V460M256 392V460M352 392V460M230 300H282", {}),
        mirrored(path("M126 222Q116 246 126 270M154 222Q164 246 154 270", { strokeWidth: 8 })),
      ],
    ),

  /** The emperor's seat. */
  "dragon-throne": () =>
    carve(
      [
        path(
          "M256 14Q290 46 336 44Q350 80 396 92Q384 130 404 160V300H108V160Q128 130 116 92Q162 80 176 44Q222 46 256 14Z",
          {},
        ),
        rect(70, 300, 372, 70, { rx: 10 }),
        mirrored([path("M40 222Q30 190 62 186Q96 184 96 214V300H70V236Z", {}), rect(84, 366, 44, 86, {})]),
        rect(128, 366, 256, 60, {}),
        path("M40 448H472V496H40Z", {}),
      ],
      [
        path(
          "M148 300V172Q162 140 156 122Q196 108 206 82Q236 80 256 62Q276 80 306 82Q316 108 356 122Q350 140 364 172V300",
          {},
        ),
        circle(256, 128, 20, {}),
        mirrored(path("M256 272Q180 280 178 222Q188 180 222 196Q242 222 212 234M196 176Q230 190 244 176", {})),
        path("M70 336H442M128 370H384M40 446H472M160 398Q184 380 208 398T256 398T304 398T352 398", {}),
      ],
    ),

  /** A ship with battened sails. */
  junk: () =>
    carve(
      [
        path("M18 344Q60 384 130 384H372Q440 380 494 316Q480 440 402 470H126Q50 450 18 344Z", {}),
        path("M222 30Q352 60 382 330H206Q236 180 222 30Z", {}),
        path("M168 120Q110 190 56 330H176Q186 220 168 120Z", {}),
        cord("M204 16V390M404 200V370", 13),
        path("M412 186Q470 220 474 300H412Z", {}),
      ],
      [
        path("M228 96L316 84M232 160L346 146M228 226L364 214M216 288L378 276", {}),
        path("M172 176L130 184M176 232L98 240M176 284L74 290", {}),
        path("M412 240L462 240M70 412Q256 436 440 408", {}),
      ],
    ),

  /** A bridge as round as the moon, with its rail. */
  bridge: () =>
    carve(
      [
        path(
          "M6 436V338Q122 300 164 228Q208 160 256 160Q304 160 348 228Q390 300 506 338V436H360Q352 324 256 324Q160 324 152 436Z",
          {},
        ),
        mirrored(
          [
            [46, 296],
            [132, 230],
          ].map(([x = 0, y = 0]) => [rect(x - 11, y, 22, 60, {}), circle(x, y, 18, {})]),
        ),
        rect(245, 120, 22, 60, {}),
        circle(256, 116, 20, {}),
        path("M20 470Q80 446 138 470T256 470T374 470T492 470V500H20Z", {}),
      ],
      [
        path("M10 376Q142 336 188 262Q224 206 256 206Q288 206 324 262Q370 336 502 376", {}),
        mirrored(path("M74 356V330M118 330V300M172 284L150 262M212 232L196 206", {})),
      ],
    ),

  /** A ferryman in his hat of bamboo, on a boat with a matted roof. */
  ferry: () =>
    carve(
      [
        cord("M60 70L96 470", 15),
        path("M132 196H196L222 384H100Z", {}),
        path("M52 196L164 96L276 196Q164 226 52 196Z", { stroke: BLACK, strokeWidth: 14 }),
        path("M246 396Q240 250 350 246Q456 250 454 380Z", { stroke: BLACK, strokeWidth: 14 }),
        path("M4 366Q256 424 508 344Q470 462 256 470Q60 464 4 366Z", { stroke: BLACK, strokeWidth: 16 }),
      ],
      [
        path("M290 378Q288 290 350 286M336 378Q338 300 392 292M384 374Q388 320 420 312", { strokeWidth: 10 }),
        path("M96 416Q256 446 420 408", {}),
      ],
    ),

  /** The moon over an old well of stone. */
  "moon-well": () =>
    carve(
      [
        path("M316 12A96 96 0 1 0 392 150A84 84 0 1 1 316 12Z", {}),
        path("M36 290L116 234H396L476 290V448L396 504H116L36 448Z", {}),
      ],
      [
        path("M36 290L116 346H396L476 290M116 346V504M396 346V504", {}),
        hole("M92 290L136 260H376L420 290L376 320H136Z"),
        path("M224 292Q256 306 288 292", { stroke: WHITE, strokeWidth: 12 }),
        path("M136 424H376M206 346V424M306 424V504", { strokeWidth: 9 }),
      ],
    ),
};
