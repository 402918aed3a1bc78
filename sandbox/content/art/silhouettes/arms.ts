import { BLACK } from "../color";
import { circle, group, type Markup, path, rect, times } from "../svg";
import { carve, cord, hole, mirrored, SIDE } from "./carve";

/** As the stock blades lie in their square. */
const slanted = {
  transform: `translate(${SIDE / 2} ${SIDE / 2}) rotate(45) scale(1.2) translate(-${SIDE / 2} -${SIDE / 2})`,
};

/** A straight sword that stands on its tassel, apart from what lies under it. Its guard curls like a cloud. */
const sword = (transform: string, blade = "M256 2L282 58V336H230V58Z", fuller = "M256 66V300"): Markup =>
  group(
    { transform, stroke: BLACK, strokeWidth: 14, strokeLinejoin: "round" },
    path("M244 452H268L284 510H228Z", {}),
    path("M240 372H272V446H240Z", {}),
    circle(256, 450, 24, {}),
    path(blade, {}),
    path(
      "M256 392Q240 366 222 378Q186 388 180 352Q180 322 208 322Q226 326 222 344Q240 334 256 318Q272 334 290 344Q286 326 304 322Q332 322 332 352Q326 388 290 378Q272 366 256 392Z",
      {},
    ),
    path(fuller, { strokeWidth: 9 }),
  );
const center = `${SIDE / 2} ${SIDE / 2}`;
const leaning = (angle: number): string =>
  `translate(${center}) rotate(${angle}) scale(1.22) translate(-${SIDE / 2} -${SIDE / 2})`;

/** Blades of this land, which have no cross for a hilt. */
export const arms = {
  /** The front of a blade, still without a hilt. */
  "sword-blade": () =>
    group(slanted, carve(path("M256 6L304 110V440L280 500L256 464L230 506L208 440V110Z", {}), path("M256 70V420", {}))),

  /** A sword's guard in the shape of a cloud, on the foot of its blade. */
  "sword-guard": () =>
    carve(
      [
        path("M196 214V54L256 20L316 54V214Z", {}),
        path(
          "M206 206H306L330 244Q364 200 420 212Q490 232 488 306Q476 376 408 374Q368 370 356 340Q334 356 308 356L292 452H220L204 356Q178 356 156 340Q144 370 104 374Q36 376 24 306Q22 232 92 212Q148 200 182 244Z",
          {},
        ),
      ],
      [
        path("M256 60V168M190 200H322", {}),
        mirrored(path("M176 290Q150 246 104 256Q64 272 76 312Q98 336 122 316Q128 298 110 292", {})),
        path("M256 236L290 284L256 332L222 284Z", {}),
        path("M216 384H296M218 418H294", {}),
      ],
    ),

  /** A wrapped handle with its pommel and tassel. */
  "sword-handle": () =>
    group(
      slanted,
      carve(
        [
          rect(190, 10, 132, 48, { rx: 14 }),
          path("M208 50H304Q320 170 300 300H212Q192 170 208 50Z", {}),
          path("M190 296H322Q340 350 304 388H208Q172 350 190 296Z", {}),
          cord("M256 380V420M256 416Q218 440 218 496M256 416V500M256 416Q294 440 294 496", 22),
        ],
        [
          path("M196 62H316M196 100L316 170M196 170L316 100M196 206L316 276M196 276L316 206M192 298H320", {}),
          circle(256, 342, 18, {}),
        ],
      ),
    ),

  /** The straight sword of immortals, with its tassel. */
  broadsword: () =>
    carve(
      [
        path("M506 6L490 84L196 366L146 316L428 22Z", {}),
        path("M96 284Q130 268 150 304L208 362Q244 382 228 416Q196 430 178 396L116 334Q82 316 96 284Z", {}),
        cord("M142 370L78 434", 36),
        path("M84 396L116 428L74 470L42 438Z", {}),
        cord("M56 456Q20 440 14 480M60 460Q70 500 34 506M52 460L20 500", 10),
      ],
      [
        path("M456 56L188 324", {}),
        path("M140 316L196 372", {}),
        path("M104 382L130 408M86 400L112 426", { strokeWidth: 8 }),
      ],
    ),

  "crossed-swords": () => carve([sword(leaning(-45)), sword(leaning(45))]),

  /** Two blades that strike sparks. */
  "sword-clash": () =>
    carve([
      times(3, (index) => path("M-11-96L0-168L11-96Z", { transform: `translate(256 216) rotate(${index * 32 - 32})` })),
      sword(leaning(-52)),
      sword(leaning(52)),
    ]),

  "swords-emblem": () =>
    carve([
      sword(leaning(-45)),
      sword(leaning(45)),
      circle(256, 256, 118, { stroke: BLACK, strokeWidth: 15 }),
      hole("M256 166A90 90 0 0 1 256 346A45 45 0 0 1 256 256A45 45 0 0 0 256 166Z"),
      circle(256, 211, 15, { fill: BLACK }),
      circle(256, 301, 15, {}),
    ]),

  /** A sword on the altar that guards it. */
  "sword-altar": () =>
    carve(
      [path("M150 392H362L378 436H430L452 506H60L82 436H134Z", {}), sword("translate(0 420) scale(1 -0.82)")],
      path("M134 436H378", {}),
    ),

  /** A sword on its way through the air. */
  "sword-brandish": () =>
    carve([
      path("M30 250Q70 60 262 20Q130 110 112 300Z", {}),
      path("M482 262Q442 452 250 492Q382 402 400 212Z", {}),
      sword(leaning(45)),
    ]),

  /** A sword that flies. */
  "winged-sword": () =>
    carve(
      [
        mirrored(
          path(
            "M236 250Q200 130 20 96Q20 150 60 176Q40 184 28 182Q40 226 84 238Q70 248 60 248Q84 296 130 292Q124 304 118 308Q160 346 236 320Z",
            {},
          ),
        ),
        sword(""),
      ],
      mirrored(path("M64 178Q130 178 176 214M88 240Q140 236 184 252M134 292Q170 284 196 282", {})),
    ),

  /** Swords that fly in formation. */
  "sword-array": () =>
    carve(
      [-1, 1, 0].map((place) =>
        sword(`translate(${256 + place * 166} ${4 + Math.abs(place) * 84}) scale(.82) translate(-256)`),
      ),
    ),

  /** A sword that broke in a lost fight. */
  "broken-sword": () =>
    carve([
      sword(
        "translate(256 256) rotate(32) scale(1.16) translate(-256 -330)",
        "M230 336V186L248 214L262 172L282 206V336Z",
        "M256 240V300",
      ),
      path("M256 2L282 58V138L264 106L250 150L230 116V58Z", {
        transform: "translate(372 40) rotate(-20) scale(1.16) translate(-256 -40)",
      }),
    ]),
};
