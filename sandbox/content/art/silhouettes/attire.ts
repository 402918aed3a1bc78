import { BLACK } from "../color";
import { circle, path, rect, times } from "../svg";
import { carve, cord, hole, mirrored } from "./carve";

const gem = (x: number, y: number, radius: number) => circle(x, y, radius, { fill: BLACK, stroke: "none" });

/** What the immortals of this heaven wear. */
export const attire = {
  /** The flat crown of the Jade Emperor, with its strings of beads. */
  "imperial-crown": () => {
    // In a mask a black stroke is a gap, which keeps a white part apart from the white under it.
    // Painting the stroke before the fill hides its inner half, so the part keeps its full size
    // and only the outer 7 units cut into what lies below. With the usual order a bead of radius
    // 19 would shrink to 12.
    const outline = { stroke: BLACK, strokeWidth: 14, paintOrder: "stroke" };
    // The beads come last so that their outlines can cut into the body of the crown. Seven strings
    // stand at x = 46 to 466 in steps of 70, with beads at y = 194, 236 and 278. The strings at
    // 186, 256 and 326 lie over the white body and would vanish into it without those gaps.
    return carve(
      [
        path("M158 150H354Q392 300 362 458Q256 492 150 458Q120 300 158 150Z", {}),
        cord("M56 372H456", 20),
        mirrored(circle(54, 372, 24, {})),
        path("M104 44H408L498 124V164H14V124Z", outline),
        times(7, (string) => times(3, (bead) => circle(46 + string * 70, 194 + bead * 42, 19, outline))),
      ],
      [path("M30 126H482M146 414Q256 446 366 414", {}), gem(256, 372, 24)],
    );
  },

  /** A gold cap for the knot of the hair, with a pin through it. */
  crown: () =>
    carve(
      [
        path("M256 22Q352 150 322 366H190Q160 150 256 22Z", {}),
        mirrored([
          path("M204 366Q92 330 84 118Q150 160 186 262Z", {}),
          path("M150 366Q44 350 16 214Q66 226 110 290Z", {}),
          path("M4 300L44 286V342L4 328Z", {}),
        ]),
        path("M110 360Q256 396 402 360L416 450Q256 496 96 450Z", {}),
        rect(30, 304, 452, 20, {}),
      ],
      [
        mirrored(path("M196 360Q158 240 206 116M128 350Q104 300 88 268", {})),
        path("M108 366Q256 404 404 366", {}),
        hole("M256 150Q306 216 286 252Q256 286 226 252Q206 216 256 150Z"),
        [176, 256, 336].map((x) => gem(x, x === 256 ? 442 : 434, 15)),
      ],
    ),

  /** A bride's and an empress's: phoenix feathers over a cap of pearls. */
  "phoenix-crown": () =>
    carve(
      [
        path("M104 350Q84 150 256 138Q428 150 408 350Q256 400 104 350Z", {}),
        path("M256 14Q306 84 284 160H228Q206 84 256 14Z", {}),
        mirrored([
          path("M214 156Q160 120 150 44Q214 66 240 150Z", {}),
          path("M160 178Q92 164 62 92Q136 96 196 158Z", {}),
          path("M116 240Q50 230 14 170Q84 160 142 204Z", {}),
          times(2, (string) => [
            cord(`M${62 + string * 38} ${300 + string * 30}V${448 + string * 24}`, 5),
            times(4, (bead) => circle(62 + string * 38, 336 + string * 20 + bead * 38, 12, {})),
          ]),
          path("M50 300L112 290V330L50 322Z", {}),
        ]),
      ],
      [
        path("M112 306Q256 356 400 306", {}),
        mirrored(path("M232 158Q214 112 184 80M184 176Q140 148 104 122M132 232Q96 206 60 188", {})),
        gem(256, 88, 13),
        gem(256, 226, 32),
        mirrored([gem(174, 246, 20), gem(212, 344, 9), gem(164, 334, 9)]),
        gem(256, 348, 9),
      ],
    ),

  /** The winged helmet of a celestial general, with its plume. */
  "general-helmet": () =>
    carve(
      [
        path("M256 4Q300 50 276 108H236Q212 50 256 4Z", {}),
        path("M112 296Q108 108 256 100Q404 108 400 296Q256 250 112 296Z", {}),
        path("M92 284Q256 216 420 284L414 334Q256 280 98 334Z", {}),
        mirrored([
          path("M104 250Q30 222 12 118Q56 150 86 150Q66 120 64 84Q120 130 132 206Z", {}),
          path("M98 322Q176 300 200 304L188 400Q172 470 118 494Q86 420 98 322Z", {}),
        ]),
      ],
      [
        path("M96 290Q256 226 416 290M100 332Q256 278 412 332M256 112V212", {}),
        mirrored(path("M186 128Q160 170 160 226M116 372L186 366M118 420L176 416M70 200L104 226", {})),
        hole("M256 224L284 264L256 300L228 264Z"),
      ],
    ),

  /** A celestial general's armour: round mirrors on the chest, a beast on the belt, a skirt of scales. */
  "general-armor": () =>
    carve(
      [
        path("M166 88Q256 130 346 88L366 300H146Z", {}),
        mirrored([
          path("M172 82Q92 62 50 128Q22 180 40 252Q98 262 150 214L166 130Z", {}),
          path("M30 254L4 214M40 252Q30 280 46 312L112 290L128 240Z", {}),
          path("M150 300L72 468Q132 496 232 470L244 300Z", {}),
        ]),
        path("M204 330H308L322 500H190Z", {}),
        path("M186 34Q256 70 326 34L352 92Q256 152 160 92Z", {}),
        rect(136, 280, 240, 46, { rx: 12 }),
      ],
      [
        path("M162 96Q256 156 350 96M140 276H372M140 330H372M256 150V270", {}),
        mirrored([
          circle(206, 206, 32, {}),
          path("M160 130Q150 210 100 250M50 186Q96 190 132 150M44 232Q90 236 128 204", {}),
          path("M196 336L180 484M128 372L186 376M108 416L184 424M90 458L178 470", {}),
        ]),
        gem(256, 303, 26),
        path("M212 384Q256 400 300 384M208 430Q256 448 304 430", {}),
      ],
    ),

  /** The wide-sleeved robe with crossed collar. */
  hanfu: () =>
    carve(
      [
        path("M186 40H326L362 76L368 470Q256 500 144 470L150 76Z", {}),
        mirrored(path("M184 42L120 84L6 268Q4 350 46 404L150 300L166 120Z", {})),
        cord("M238 300V440M274 300V420", 22),
      ],
      [
        path("M186 42L300 226M326 42L236 160M214 42L314 200M298 42L256 104", {}),
        path("M152 236H360M152 292H360", {}),
        path("M238 300V430M282 300V410", {}),
        mirrored(path("M30 258L64 372M150 120V292", {})),
      ],
    ),
};
