import { circle, group, path, rect } from "../svg";
import { carve, cord, mirrored, SIDE } from "./carve";

/** As the stock blades lie in their square. */
const slanted = {
  transform: `translate(${SIDE / 2} ${SIDE / 2}) rotate(45) scale(1.2) translate(-${SIDE / 2} -${SIDE / 2})`,
};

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
};
