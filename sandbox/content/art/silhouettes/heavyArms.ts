import { BLACK } from "../color";
import { circle, ellipse, group, type Markup, path, rect } from "../svg";
import { carve, cord, mirrored, SIDE } from "./carve";

const apart = { stroke: BLACK, strokeWidth: 16, paintOrder: "stroke", strokeLinejoin: "round" };

/** From the lower left to the upper right, as blades lie. */
const slanted = (turn = 45, scale = 1.18) => ({
  transform: `translate(${SIDE / 2} ${SIDE / 2}) rotate(${turn}) scale(${scale}) translate(-${SIDE / 2} -${SIDE / 2})`,
});

const melonHammer = (...sparks: Markup[]): string =>
  carve(
    [
      group(
        slanted(45, 1.05),
        cord("M256 230V480", 36),
        circle(256, 488, 30, apart),
        ellipse(256, 112, 138, 124, apart),
        rect(196, 226, 120, 36, { rx: 14, ...apart }),
      ),
      sparks,
    ],
    group(
      slanted(45, 1.05),
      path("M256 -4V226M206 4Q140 112 206 220M306 4Q372 112 306 220", {}),
      path("M240 300L272 320M240 340L272 360M240 380L272 400", { strokeWidth: 9 }),
    ),
  );

/** Hammers and long arms of the generals of heaven. */
export const heavyArms = {
  /** The long crescent blade of a general, with its tassel. */
  "relic-blade": () =>
    carve(
      group(
        slanted(45, 1.12),
        cord("M256 270V490", 24),
        path("M216 262Q236 170 186 92Q164 44 196 -6Q320 36 350 142Q360 220 296 262Z", apart),
        path("M206 162L146 156L196 112Z", {}),
        rect(200, 250, 112, 34, { rx: 16, ...apart }),
        path("M244 290Q186 316 176 384L206 366L214 396Q236 350 264 340Z", apart),
      ),
      group(slanted(45, 1.12), path("M252 238Q262 140 214 50", {}), path("M244 420H268M244 450H268", {})),
    ),

  /** A spear with a crescent at either side. */
  halberd: () =>
    carve(
      group(
        slanted(),
        cord("M256 150V504", 22),
        path("M256 -30L290 60L268 140H244L222 60Z", apart),
        mirrored([path("M236 150H170V186H236Z", {}), path("M176 92Q96 168 176 250Q150 168 176 92Z", apart)]),
        ellipse(256, 204, 30, 18, apart),
        path("M248 222L206 310L256 286L306 310L264 222Z", apart),
      ),
      group(slanted(), path("M256 0V110", { strokeWidth: 9 })),
    ),

  /** The melon-headed hammer of heaven's guards and smiths. */
  "melon-hammer": () => melonHammer(),

  /** The same in the hand of the lord of thunder. */
  "thunder-hammer": () =>
    melonHammer(
      path("M96 36L176 64L132 106L186 128L64 214L100 144L44 122Z", apart),
      path("M404 300L470 326L430 360L474 380L372 462L400 396L354 376Z", apart),
    ),
};
