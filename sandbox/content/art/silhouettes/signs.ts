import { BLACK, WHITE } from "../color";
import { circle, ellipse, group, path, polar, rect, star, times } from "../svg";
import { TRIGRAMS } from "../trigrams";
import { carve, cord, glyph, hole, mirrored } from "./carve";

/** From the end of the handle to the lip of the bowl. */
const DIPPER = [
  [104, 190],
  [172, 176],
  [226, 222],
  [284, 262],
  [290, 344],
  [390, 354],
  [404, 252],
] as const;

/** What this land reads fortune, heaven and character from. */
export const signs = {
  /** The sign of good fortune, as it hangs on doors. */
  fortune: () =>
    carve(path("M256 4L508 256L256 508L4 256Z", {}), [
      path("M256 48L464 256L256 464L48 256Z", {}),
      glyph("福", 256, 250),
    ]),

  /** The moon among its stars, over a cloud. */
  "moon-orbit": () =>
    carve(
      [
        path("M300 24A206 206 0 1 0 470 300A176 176 0 1 1 300 24Z", {}),
        star(356, 168, 62, 26, 5, {}),
        star(450, 92, 34, 14, 5, {}),
        star(262, 96, 26, 11, 5, {}),
        path("M40 470Q30 418 88 414Q100 364 156 380Q190 334 240 372Q300 346 322 400Q392 392 398 440Q480 438 488 470Z", {
          stroke: BLACK,
          strokeWidth: 18,
          paintOrder: "stroke",
        }),
      ],
      path("M96 450Q100 424 126 426M210 440Q186 398 222 392Q256 396 244 424M318 446Q324 418 350 426", {}),
    ),

  /** A geomancer's compass: the eight trigrams about yin and yang. */
  compass: () =>
    carve(circle(256, 256, 250, {}), [
      [222, 118].map((radius) => circle(256, 256, radius, {})),
      TRIGRAMS.map(([, lines], turn) =>
        group(
          { transform: `rotate(${turn * 45} 256 256)`, strokeWidth: 17, strokeLinecap: "butt" },
          lines.map((isWhole, row) =>
            path(isWhole ? "M216 62H296" : "M216 62H245M267 62H296", { transform: `translate(0 ${row * 29})` }),
          ),
        ),
      ),
      hole("M256 168A88 88 0 0 1 256 344A44 44 0 0 1 256 256A44 44 0 0 0 256 168Z"),
      circle(256, 212, 14, { fill: BLACK, stroke: "none" }),
      circle(256, 300, 14, { fill: WHITE, stroke: "none" }),
    ]),

  /** A face as painted for the opera. */
  "opera-mask": () =>
    carve(
      path("M256 14Q420 14 440 176Q456 322 366 428Q312 498 256 498Q200 498 146 428Q56 322 72 176Q92 14 256 14Z", {}),
      [
        mirrored([
          hole("M104 254Q128 206 202 234Q240 252 234 284Q190 318 144 300Q108 286 104 254Z"),
          path("M134 264Q170 240 212 274Q168 292 134 264Z", { fill: WHITE, stroke: "none" }),
          hole("M98 206Q100 106 196 138Q240 162 240 214Q182 160 98 206Z"),
          path("M232 320Q206 350 234 366Q246 370 258 366", {}),
          path("M98 322Q138 336 150 388Q164 432 206 448", { strokeWidth: 18 }),
        ]),
        hole("M256 44Q296 112 256 186Q216 112 256 44Z"),
        hole("M196 410Q228 390 256 402Q284 390 316 410Q256 446 196 410Z"),
      ],
    ),

  /** The disc of jade that heaven is worshipped with. */
  "jade-disc": () =>
    carve(circle(256, 256, 246, {}), [
      circle(256, 256, 78, { fill: BLACK }),
      [216, 112].map((radius) => circle(256, 256, radius, {})),
      times(2, (ring) =>
        times(16, (index) => {
          const angle = ((index + ring / 2) * Math.PI) / 8;
          const reach = 142 + ring * 42;
          return circle(256 + reach * Math.cos(angle), 256 + reach * Math.sin(angle), 9, {
            fill: BLACK,
            stroke: "none",
          });
        }),
      ),
    ]),

  /** The pointed tablet of jade that lords held at court. */
  "jade-tablet": () =>
    carve(path("M256 4L372 128V508H140V128Z", {}), [
      path("M256 50L336 138V472H176V138Z", {}),
      times(3, (row) =>
        path("M206 262Q256 214 306 262Q256 310 206 262Z", { transform: `translate(0 ${row * 74 - 60})` }),
      ),
    ]),

  /** A dial of stone on its stand, with the needle that casts the hour. */
  sundial: () => {
    const tilted = { transform: "rotate(-14 256 196)" };
    return carve(
      [
        path("M214 300H298L336 448H176Z", {}),
        path("M128 446H384V506H128Z", { stroke: BLACK, strokeWidth: 12 }),
        group(tilted, ellipse(256, 196, 236, 148, { stroke: BLACK, strokeWidth: 14 })),
        path("M242 200L296 112L276 214Z", { stroke: BLACK, strokeWidth: 14, strokeLinejoin: "round" }),
      ],
      group(
        tilted,
        ellipse(256, 196, 196, 118, {}),
        times(12, (hour) => {
          const [x, y] = [Math.cos((hour * Math.PI) / 6), Math.sin((hour * Math.PI) / 6)];
          return path(`M${256 + 140 * x} ${196 + 82 * y}L${256 + 180 * x} ${196 + 107 * y}`, {});
        }),
      ),
    );
  },

  /** The armillary sphere, by which the court followed the stars. */
  orrery: () => {
    const ring = (turn: number, narrow: number) =>
      ellipse(256, 206, 190, narrow, {
        transform: `rotate(${turn} 256 206)`,
        fill: "none",
        stroke: WHITE,
        strokeWidth: 26,
      });
    return carve([
      path("M236 380H276V440H360L392 506H120L152 440H236Z", {}),
      ring(0, 190),
      ring(-28, 62),
      ring(62, 74),
      circle(256, 206, 46, { stroke: BLACK, strokeWidth: 14 }),
    ]);
  },

  /** Jade as it hangs from a belt, given in love and worn for life. */
  "jade-pendant": () =>
    carve(
      [
        cord("M256 92Q204 10 256 10Q308 10 256 92", 16),
        circle(256, 96, 24, {}),
        path(
          "M256 116Q300 116 316 146Q392 150 396 226Q392 320 256 380Q120 320 116 226Q120 150 196 146Q212 116 256 116Z",
          {},
        ),
        circle(256, 396, 18, {}),
        [-36, -12, 12, 36].map((sway) => cord(`M256 404Q${256 + sway * 0.7} 440 ${256 + sway} 504`, 15)),
      ],
      [
        circle(256, 240, 30, { fill: BLACK }),
        mirrored(
          path(
            "M236 180Q170 166 160 222Q166 262 204 254Q216 232 194 222M172 284Q206 268 226 296Q234 318 214 322M258 300V352",
            {},
          ),
        ),
      ],
    ),

  /** A scroll of mountains and rivers, with the way to a treasure. */
  "treasure-map": () =>
    carve(
      [
        path("M70 108H442V404H70Z", {}),
        [18, 438].map((x) => rect(x, 70, 56, 372, { rx: 24, stroke: BLACK, strokeWidth: 14 })),
        [18, 438].map((x) => rect(x + 12, 38, 32, 436, { rx: 10 })),
      ],
      [
        path("M100 300L164 188L206 248L262 146L336 282", { strokeWidth: 15 }),
        path("M240 184L262 204L280 180M148 216L166 230L180 212", {}),
        circle(366, 168, 24, { fill: BLACK }),
        path("M108 366Q170 326 220 356T330 344", { strokeWidth: 17, strokeDasharray: "4 30" }),
        hole("M380 290L414 332L380 374L346 332Z"),
      ],
    ),

  /** The eye in the brow, which sees through every disguise. */
  "third-eye": () =>
    carve(
      [
        path("M256 16C416 156 416 356 256 496C96 356 96 156 256 16Z", {}),
        mirrored(cord("M92 256H24M108 142L46 98M108 370L46 414", 24)),
      ],
      [
        hole("M256 84C352 176 352 336 256 428C160 336 160 176 256 84Z"),
        circle(256, 256, 58, { fill: WHITE, stroke: "none" }),
        hole("M256 210Q286 256 256 302Q226 256 256 210Z"),
      ],
    ),

  /** A wheel of prizes under its pointer. */
  "prize-wheel": () => {
    const rim = (distance: number, turn: number) => polar(256, 284, distance, turn).join(" ");
    return carve(circle(256, 284, 224, {}), [
      times(4, (index) => hole(`M256 284L${rim(170, index * 90)}A170 170 0 0 1 ${rim(170, index * 90 + 45)}Z`)),
      circle(256, 284, 170, {}),
      times(8, (index) => path(`M${rim(197, index * 45 + 22.5)}h.1`, { strokeWidth: 24 })),
      circle(256, 284, 46, { fill: WHITE }),
      path("M200 8H312L256 150Z", { fill: WHITE, strokeWidth: 18 }),
    ]);
  },

  /** The seven stars of the Northern Dipper, in the ring on which they turn. */
  "star-wheel": () =>
    carve([
      circle(256, 256, 236, { fill: "none", stroke: WHITE, strokeWidth: 20 }),
      circle(256, 256, 204, { fill: "none", stroke: WHITE, strokeWidth: 7 }),
      cord(`M${DIPPER.map((place) => place.join(" ")).join("L")}`, 9),
      DIPPER.map(([x, y]) => star(x, y, 42, 17, 5, { stroke: BLACK, strokeWidth: 12, paintOrder: "stroke" })),
    ]),
};
