import { path } from "../svg";
import { carve, cord } from "./carve";

/** Blades of this land, which have no cross for a hilt. */
export const arms = {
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
