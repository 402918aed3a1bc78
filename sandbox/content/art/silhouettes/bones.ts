/*
 * Draws single bones as masks: carve keeps what is painted white and removes what is black. Some
 * entries hand it a second list of lines to cut, while the spine, leg and chest bones pass shapes
 * alone and rely on spacing, overlap or a black circle among the shapes. Paired parts are drawn on
 * the left and reflected, whereas talons, vertebrae and ribs are repeated by changing an angle or
 * an index.
 */
import { BLACK } from "../color";
import { circle, ellipse, group, path, rect, times } from "../svg";
import { carve, cord, hole, mirrored } from "./carve";

/** The bones that a soul takes in, each plain enough to be told by its outline. */
export const bones = {
  "head-bone": () =>
    carve(
      path(
        "M256 20Q452 24 460 214Q460 300 400 344Q384 356 384 388V440Q384 492 336 492H176Q128 492 128 440V388Q128 356 112 344Q52 300 52 214Q60 24 256 20Z",
        {},
      ),
      [
        mirrored(hole("M226 252Q222 320 160 322Q104 312 110 248Q120 206 170 208Q222 212 226 252Z")),
        hole("M256 312L290 376Q256 392 222 376Z"),
        path("M166 420H346M211 420V490M256 420V490M301 420V490", {}),
      ],
    ),

  /** A beast's, with its talons. */
  "arm-bone": () =>
    carve(
      [
        mirrored([circle(216, 38, 36, {}), cord("M222 46Q238 130 226 222", 38)]),
        path("M186 238Q256 200 326 238Q338 290 302 318Q256 340 210 318Q174 290 186 238Z", {}),
        [-60, -20, 20, 60].map((turn) =>
          group(
            { transform: `translate(256 280) rotate(${turn})` },
            rect(-20, 56, 40, 58, { rx: 17 }),
            rect(-17, 120, 34, 40, { rx: 14 }),
            path(
              `M-18 166Q0 156 18 166Q${turn < 0 ? "-8 186-14 216Q-24 190-18 166" : "24 190 14 216Q8 186-18 166"}Z`,
              {},
            ),
          ),
        ),
      ],
      path("M202 272Q256 246 310 272M238 262L232 318M274 262L280 318", {}),
    ),

  "spine-bone": () =>
    carve(
      times(6, (index) => {
        // The sine takes radians and sways the column by up to 34 units to either side, while the
        // horizontal scale narrows the vertebrae from 1.15 to 0.75. Each is 64 high and they stand
        // 83 apart, which leaves 19 between them; the last is centred at y = 463 and ends at 495,
        // inside the square.
        const transform = `translate(${256 + 34 * Math.sin(index * 1.15)} ${48 + index * 83}) scale(${1.15 - index * 0.08} 1)`;
        // The black circle has to follow the white path to show as a hole. It is scaled with its
        // vertebra, so at the bottom it is an ellipse 9.75 by 13 in its radii.
        return group(
          { transform },
          path("M-170 6Q-120-26-58-32H58Q120-26 170 6Q110-2 58 32H-58Q-110-2-170 6Z", {}),
          circle(0, 0, 13, { fill: BLACK }),
        );
      }),
    ),

  "leg-bone": () =>
    carve(
      group({ transform: "rotate(42 256 256)" }, [
        path("M196 90L312 96Q272 256 312 420H200Q240 256 196 90Z", {}),
        circle(186, 70, 60, {}),
        circle(306, 90, 46, {}),
        circle(200, 436, 60, {}),
        circle(312, 436, 60, {}),
      ]),
    ),

  "hip-bone": () =>
    carve(
      [
        mirrored(
          path(
            "M256 446Q208 478 174 436Q128 384 134 324Q34 290 14 180Q10 74 92 66Q176 66 200 160L216 236Q192 306 226 362Q240 380 256 380Z",
            {},
          ),
        ),
        path("M196 100H316L294 240Q256 336 218 240Z", {}),
      ],
      [
        mirrored([path("M188 104L222 256", {}), ellipse(184, 388, 22, 32, { fill: BLACK })]),
        path("M226 156H286M232 206H280", {}),
      ],
    ),

  "chest-bone": () =>
    carve([
      path("M214 30H298L280 130V380L256 450L232 380V130Z", {}),
      mirrored(
        times(5, (index) =>
          cord(`M240 ${92 + index * 66}Q120 ${66 + index * 66} ${40 + index * 10} ${146 + index * 66}`, 34),
        ),
      ),
    ]),
};
