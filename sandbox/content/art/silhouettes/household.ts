/*
 * Draws objects of daily life, each by a function that hands `carve` a solid body and the lines on
 * it. Where a whole object is tilted, as the price tag and the book are, both arguments are
 * wrapped in the same rotation, and a change to one must be made to the other or the lines leave
 * the body. Rows and rings of like parts, such as beads, studs, petals and rays, are placed by
 * arithmetic on the index that `times` passes in, which starts at 0. The rays of the sunrise show
 * it: nine of them at 24 degrees apart run from -96 to 96.
 */
import { BLACK } from "../color";
import { circle, ellipse, group, type Markup, path, polar, rect, times } from "../svg";
import { carve, cord, glyph, mirrored } from "./carve";

/**
 * Half of this stroke shows as a gap of 9 outside the shape, because `paintOrder` lets the fill
 * cover the other half. It works only on what was painted earlier, so pieces that use it go from
 * back to front. In the heap of gold the two middle ingots reach 268 from the left and 244 from
 * the right, overlap by 24, and are told apart by this gap alone. The gap grows with the scale of
 * a group: the single ingot at 1.85 has one of 16.65.
 */
const overlapping = { stroke: BLACK, strokeWidth: 18, paintOrder: "stroke" };

/** An ingot in the shape of a boat, in front of those behind it. */
const ingot = (x: number, y: number, scale: number): Markup =>
  group(
    { transform: `translate(${x} ${y}) scale(${scale})` },
    path("M-128-44Q-108 66-60 84H60Q108 66 128-44Q96-10 66-4Q58-72 0-72T-66-4Q-96-10-128-44Z", overlapping),
    path("M-66-4Q0 26 66-4", { fill: "none", stroke: BLACK, strokeWidth: 13, strokeLinecap: "round" }),
  );

/** Things of the house, the market and the feast. */
export const household = {
  /** One ingot. */
  "gold-bar": () => carve(ingot(256, 252, 1.85)),

  /** A heap of ingots. */
  "gold-stack": () => carve([ingot(256, 120, 1), ingot(140, 262, 1), ingot(372, 262, 1), ingot(256, 400, 1.15)]),

  /** A round fan of silk, embroidered with the sun over the clouds of dawn. */
  "silk-fan": () =>
    carve(
      [
        circle(256, 182, 172, {}),
        path("M240 344H272L278 496Q256 512 234 496Z", {}),
        mirrored(path("M256 366Q300 340 330 372Q310 402 256 380Z", {})),
      ],
      [
        circle(256, 182, 146, { strokeWidth: 10 }),
        circle(268, 128, 40, {}),
        path(
          "M124 220Q146 186 174 208Q196 172 228 198Q250 178 270 202Q262 224 240 218M238 268Q262 232 290 254Q314 222 344 246Q366 232 382 252M148 268Q170 250 190 268T232 300",
          {},
        ),
        path("M214 346H298", {}),
      ],
    ),

  // The frame is one path with two outlines, and `evenodd` turns the inner one into an opening.
  // The wires are 8 wide and start at 108, so the beads centre on 112, 184, 256, 328 and 400. An
  // upper bead rests near the bar at 186 on even wires and near the frame at 156 on odd ones. The
  // three lower beads start at 254 on wires 0 and 3 and at 272 on the rest; 45 between beads 40
  // high leaves gaps of 5. Those gaps are open already, so the second argument is empty.
  abacus: () =>
    carve(
      [
        path("M40 96H472V416H40ZM76 132V380H436V132Z", { fillRule: "evenodd" }),
        rect(70, 210, 372, 22, {}),
        times(5, (wire) => [
          rect(108 + wire * 72, 120, 8, 270, {}),
          ellipse(112 + wire * 72, wire % 2 ? 156 : 186, 32, 20, {}),
          times(3, (bead) => ellipse(112 + wire * 72, (wire % 3 ? 272 : 254) + bead * 45, 32, 20, {})),
        ]),
        mirrored([circle(40, 96, 22, {}), circle(40, 416, 22, {})]),
      ],
      [],
    ),

  /** The almanac, open at a lucky day. */
  calendar: () =>
    carve(
      [cord("M180 80Q256 0 332 80", 12), rect(62, 72, 388, 60, { rx: 14 }), rect(84, 142, 344, 354, {})],
      [path("M112 172H400", { strokeWidth: 9 }), circle(256, 102, 11, {}), glyph("吉", 318, 252)],
    ),

  /** A wooden tag on a cord. */
  "price-tag": () =>
    carve(
      group(
        { transform: "rotate(18 256 256)" },
        cord("M256 92Q220 10 270 0T256 92", 12),
        path("M206 70H306L388 150V470Q388 500 358 500H154Q124 500 124 470V150Z", {}),
      ),
      group(
        { transform: "rotate(18 256 256)" },
        circle(256, 122, 20, {}),
        path("M152 176H360V470H152Z", { strokeWidth: 10 }),
        glyph("惠", 324, 176),
      ),
    ),

  /** A string of firecrackers. */
  firecrackers: () =>
    carve([
      cord("M256 10V430", 12),
      path("M216 8H296L284 52H228Z", {}),
      times(5, (row) =>
        mirrored(
          group(
            { transform: `rotate(-34 220 ${104 + row * 74})` },
            rect(112, 78 + row * 74, 118, 44, { rx: 8, ...overlapping }),
            rect(128, 78 + row * 74, 12, 44, { fill: BLACK }),
          ),
        ),
      ),
      times(8, (spark) => {
        // Eight sparks stand 45 degrees apart on a circle of radius 54 around 256, 454. The same
        // centre is written out again in the next line and in the disc drawn after the sparks, so
        // all three must move together.
        const [x, y] = polar(256, 454, 54, spark * 45);
        // The spark starts at the midpoint between the centre and its outer end, so it covers the
        // radius from 27 to 54. An end at 310, 454 gives a start at 283, 454. That leaves a ring
        // free around the disc of radius 14 in the middle.
        return cord(`M${(x + 256) / 2} ${(y + 454) / 2}L${x} ${y}`, 11);
      }),
      circle(256, 454, 14, {}),
    ]),

  /** Boots that walk on clouds. */
  boots: () =>
    carve(
      [
        path("M150 40H316V250Q330 296 420 302Q488 300 500 232Q520 340 470 384H142Z", {}),
        path("M128 392H476Q470 424 436 424H128Z", {}),
        path(
          "M20 500Q-4 456 46 448Q60 410 104 432Q140 404 172 438Q230 410 262 440Q312 408 352 440Q400 420 420 446Q480 440 482 500Z",
          overlapping,
        ),
      ],
      [
        path("M150 92H316M150 384H470", {}),
        path("M198 250Q170 214 206 196Q246 190 240 226Q234 244 216 232M240 226Q280 200 300 236", {}),
        path("M168 340Q250 300 320 340T440 344", {}),
      ],
    ),

  /** A book bound with thread. */
  "thread-book": () =>
    carve(
      group(
        { transform: "rotate(-8 256 256)" },
        path("M112 52H420V430H112Z", {}),
        path("M96 70V460H404V446H112V70Z", {}),
      ),
      group(
        { transform: "rotate(-8 256 256)" },
        path("M166 56V428M112 110H166M112 190H166M112 292H166M112 372H166", { strokeWidth: 9 }),
        rect(214, 96, 92, 230, { strokeWidth: 9 }),
        path("M260 126V296M340 110V250M376 110V210", { strokeWidth: 16 }),
      ),
    ),

  /** The drum that calls an army. */
  drum: () =>
    carve(
      [
        path("M92 118Q40 226 92 344Q256 410 420 344Q472 226 420 118Z", {}),
        ellipse(256, 118, 164, 62, {}),
        mirrored([path("M118 352L66 496H108L166 368Z", {}), cord("M440 40L330 108", 18), circle(328, 108, 20, {})]),
        cord("M96 458H416", 18),
      ],
      [
        ellipse(256, 118, 150, 50, {}),
        path("M80 186Q256 262 432 186M84 306Q256 376 428 306", {}),
        times(9, (stud) =>
          circle(104 + stud * 38, 176 + 32 * Math.sin(((stud + 0.5) * Math.PI) / 9), 7, { fill: BLACK }),
        ),
        circle(256, 282, 24, {}),
      ],
    ),

  /** A mirror of bronze with eight petals, and the tassel that it hangs from. */
  "mirror-mirror": () =>
    carve(
      [
        circle(256, 196, 130, {}),
        times(8, (petal) => circle(...polar(256, 196, 118, petal * 45 + 22.5), 76, {})),
        cord("M256 386V416", 14),
        circle(256, 410, 17, {}),
        path("M232 424H280L292 510H220Z", {}),
      ],
      [
        circle(256, 196, 112, { strokeWidth: 15 }),
        times(8, (petal) => circle(...polar(256, 196, 152, petal * 45 + 22.5), 11, { fill: BLACK })),
        path("M192 196Q196 142 248 132M204 232L216 246", { strokeWidth: 18 }),
        path("M240 436V506M256 436V506M272 436V506", { strokeWidth: 6 }),
      ],
    ),

  /** A round mirror in two halves, as those who part keep one each. */
  "broken-mirror": () =>
    carve(
      [
        path("M236 36A212 212 0 0 0 196 452L244 350L190 260L252 156Z", {}),
        group(
          { transform: "translate(26 22) rotate(9 300 256)" },
          path("M262 36L278 156L216 260L270 350L222 452A212 212 0 0 0 262 36Z", {}),
        ),
      ],
      [
        path("M196 96A164 164 0 0 0 162 392", { strokeWidth: 15 }),
        path("M356 130A164 164 0 0 1 312 436", { strokeWidth: 15 }),
        path("M128 208Q136 172 164 148", { strokeWidth: 17 }),
      ],
    ),

  /** The sun as it leaves the clouds. */
  sunrise: () =>
    carve(
      [
        times(9, (ray) =>
          path("M256 40Q286 92 268 136H244Q226 92 256 40Z", { transform: `rotate(${(ray - 4) * 24} 256 300)` }),
        ),
        circle(256, 300, 146, {}),
        path(
          "M24 470Q-6 410 56 394Q70 332 136 350Q176 312 222 352Q256 328 292 354Q340 314 382 352Q444 336 456 394Q520 408 488 470Z",
          overlapping,
        ),
      ],
      [path("M136 350Q168 372 150 400T104 398M292 354Q322 376 306 404T258 402M456 394Q448 430 414 424", {})],
    ),
};
