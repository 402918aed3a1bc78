/*
 * Draws birds, heads, wings and a mask, each built afresh when its function is called. The first
 * argument of `carve` holds the solid body, the second the feathers, eyes and other lines that lie
 * on it, in the same coordinates, so a body that moves must take its lines along. The phoenix, the
 * wings and the demon's face give one half to `mirrored` and set what lies on the axis at x 256 by
 * itself. Order counts in the second argument too: the demon's eye sockets and mouth are laid down
 * before the white pupils and teeth that show inside them.
 */
import { BLACK, WHITE } from "../color";
import { circle, group, path, times } from "../svg";
import { carve, cord, hole, mirrored } from "./carve";

/** Birds that carry immortals, and their wings. */
export const creatures = {
  /** A crane on its way to the clouds. */
  crane: () =>
    carve(
      [
        cord("M190 300Q120 296 112 236T56 168", 24),
        circle(56, 164, 22, {}),
        path("M44 146L2 190L60 184Z", {}),
        path("M160 284Q230 232 330 280L432 330Q330 372 244 352Q180 338 160 284Z", {}),
        path("M214 276Q196 140 92 30Q212 50 262 104L276 66Q330 110 346 176L372 150Q396 230 344 300Z", {}),
        path("M310 270Q330 150 470 78Q452 130 440 146L500 138Q470 200 444 216L488 222Q440 290 372 310Z", {}),
        cord("M390 336L500 396M370 346L470 424", 11),
      ],
      [
        path("M248 266Q240 180 180 100M286 268Q292 200 262 120M322 274Q340 230 346 184", {}),
        path("M346 282Q370 200 430 152M374 296Q410 256 440 220", {}),
        hole("M44 146Q58 134 72 150L56 158Z"),
      ],
    ),

  /** A dragon with antlers, whiskers and a mane of flames. */
  "dragon-head": () => {
    // The head is drawn in small units around the origin and enlarged here. Both arguments of
    // `carve` use this one transform, because eye and teeth would slip off the head if the two
    // differed. The eye at 10, -16 lands at 269, 272.4, and a stroke of 5 becomes 10.5 wide.
    const atHead = { transform: "translate(248 306) scale(2.1)" };
    // With `paintOrder` the stroke is painted before the fill, so the fill covers its inner half
    // and the piece keeps its full size. What shows is a gap of 3.5 units outside the outline, or
    // 7.35 after the scale of 2.1.
    const apart = { stroke: BLACK, strokeWidth: 7, strokeLinejoin: "round", paintOrder: "stroke" };
    // The lock has its root at the origin and its tip to the left, so it can be turned about its
    // root. The eight angles fall from 54 by steps of 24 to -114, which fans the mane from above
    // the head, past its back, to below it. The sizes repeat as 0.95, 1.07 and 1.19, so neighbours
    // differ in length, and a later lock lies over an earlier one.
    const lock = "M0-13C-26-20-52-16-78-30C-66-2-34 12 0 13Z";
    // Mane and antlers come first so that the head, painted after them, hides their roots. The
    // lower jaw also goes before the head, whose edge then overlaps it, and the whiskers go last
    // to stay in front.
    return carve(
      group(
        atHead,
        times(8, (index) =>
          path(lock, {
            ...apart,
            transform: `translate(-22 -4) rotate(${54 - index * 24}) scale(${0.95 + 0.12 * (index % 3)})`,
          }),
        ),
        group(
          { transform: "translate(4 -4)" },
          cord(
            "M-14-40C-20-70-36-92-60-98M-28-76C-28-92-20-106-8-114M10-42C14-72 8-96-2-112M13-78C20-92 32-98 44-98",
            10,
          ),
        ),
        path("M2 14C24 20 50 16 66 10C62 34 34 46 10 38C-8 32-12 18 2 14Z", apart),
        path(
          "M-42 4C-46-36-14-50 16-42L28-58L36-38C44-34 50-30 54-26C58-40 76-42 82-28C92-24 92-4 82 4C72 12 60 10 52 10C38 14 26 14 16 16C6 34-34 34-42 4Z",
          apart,
        ),
        cord("M78-2C108-6 122 22 104 48M62 30C84 36 92 56 80 74", 6),
      ),
      group(
        atHead,
        circle(10, -16, 8, { fill: BLACK, stroke: "none" }),
        path("M-6-34C6-38 20-32 26-22L36-26M70-26C76-26 78-20 74-16M-24 6C-14 16-4 14 2 6M46-12L58-8M48-2L58 0", {
          strokeWidth: 5,
        }),
        path("M32 13L37 24L43 12ZM50 11L54 21L60 9Z", { fill: "#fff", stroke: BLACK, strokeWidth: 2 }),
      ),
    );
  },

  "horse-head": () =>
    carve(
      path(
        "M306 12L326 64Q420 96 462 214Q504 350 474 500H206Q214 404 268 338Q228 326 190 344Q152 392 108 392Q62 390 48 346Q42 316 62 292Q112 232 138 166Q168 106 236 82L250 18L282 58Z",
        {},
      ),
      [
        circle(206, 172, 15, { fill: BLACK }),
        path("M84 330Q96 318 108 326M76 366Q124 362 150 338M268 338Q318 306 322 240", {}),
        path("M122 216Q170 250 176 340M176 250Q240 236 272 172Q290 130 268 84", { strokeWidth: 10 }),
        path("M330 70Q360 150 350 210M366 100Q410 190 382 290M414 160Q446 270 396 370M452 250Q468 360 408 450", {}),
      ],
    ),

  // The lower wing is painted after the body and crosses it. Its black stroke of 20, laid under
  // its own fill, leaves a gap of 10 there; without it the wing would melt into the body, as both
  // are plain solid shapes.
  swallow: () =>
    carve(
      [
        path(
          "M506 142L440 128Q396 96 350 130Q300 170 262 226L140 186Q60 150 24 70Q0 190 90 262L196 312L110 384L14 420Q100 440 156 416L130 500Q226 448 268 366Q350 338 392 250Q420 190 452 164Z",
          {},
        ),
        path("M318 300Q380 384 500 396Q410 460 290 396Z", { stroke: BLACK, strokeWidth: 20, paintOrder: "stroke" }),
      ],
      [
        path("M250 262Q150 246 82 180M240 300Q170 290 116 256M200 372L168 396", {}),
        path("M336 196Q372 226 420 200", {}),
        circle(412, 142, 7, {}),
      ],
    ),

  /** The red bird of the south, its tail full of eyes. */
  phoenix: () =>
    carve(
      [
        path("M256 96Q310 140 296 240Q290 300 256 330Q222 300 216 240Q202 140 256 96Z", {}),
        path("M232 124Q210 66 262 54Q300 56 296 92L330 108L292 118Q290 140 270 150Z", {}),
        cord("M250 56Q236 20 204 12M262 52Q262 20 246 2M272 54Q290 26 286 4", 11),
        mirrored([
          path(
            "M226 200Q160 180 116 60Q98 86 100 116Q70 92 42 40Q28 90 54 140Q30 130 8 104Q8 160 58 200Q40 202 20 192Q52 250 116 254Q98 266 78 266Q140 310 226 270Z",
            {},
          ),
          cord("M244 316Q180 350 176 420T92 484", 26),
          circle(92, 470, 32, {}),
          cord("M240 306Q150 310 110 366", 20),
          circle(100, 376, 24, {}),
        ]),
        cord("M256 310V450", 28),
        path("M256 506Q206 450 256 392Q306 450 256 506Z", {}),
      ],
      [
        mirrored([
          path("M214 226Q150 210 110 130M206 246Q130 240 66 160M196 262Q150 268 104 246", {}),
          circle(92, 470, 12, {}),
          circle(100, 376, 7, {}),
        ]),
        circle(256, 452, 14, {}),
        circle(264, 88, 6, {}),
        path("M230 176Q256 196 282 176M228 220Q256 240 284 220M234 262Q256 280 278 262", {}),
      ],
    ),

  /** A pair of wings. */
  wings: () =>
    carve(
      mirrored(
        path(
          "M248 396Q250 250 214 182Q170 96 22 60Q4 130 44 184Q20 182 12 176Q20 236 74 262Q56 268 40 262Q66 318 124 324Q112 334 96 334Q130 376 186 370Q180 382 170 386Q214 420 248 396Z",
          {},
        ),
      ),
      mirrored(
        path("M230 330Q210 220 60 110M226 350Q180 270 66 208M226 366Q180 320 92 284M232 382Q200 356 138 344", {}),
      ),
    ),

  /** The face of a demon, as masks of exorcists show it. */
  "demon-face": () =>
    carve(
      [
        mirrored(
          path(
            "M258 104Q236 44 170 14Q190 62 168 92Q120 54 58 70Q102 100 96 146Q50 150 20 190Q72 194 88 232Q84 330 132 402Q184 474 258 500Z",
            {},
          ),
        ),
      ],
      [
        mirrored([
          hole("M104 248Q166 226 232 292Q172 332 126 300Z"),
          circle(176, 278, 17, { fill: WHITE, stroke: "none" }),
          path("M84 204Q160 176 238 250", { strokeWidth: 24 }),
          path("M244 306Q206 330 224 352Q240 360 258 354", {}),
          path("M112 340Q126 372 150 388", {}),
        ]),
        hole("M256 128Q284 164 256 206Q228 164 256 128Z"),
        hole("M150 392Q200 376 256 380Q312 376 362 392Q340 452 256 456Q172 452 150 392Z"),
        mirrored([
          path("M176 380L196 438L222 376Z", { fill: WHITE, stroke: "none" }),
          path("M226 376V402H254V376Z", { fill: WHITE, stroke: "none" }),
        ]),
      ],
    ),
};
