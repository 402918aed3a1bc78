/*
 * Builds one skeleton with six moves, one for each action word, that share the same light, seal
 * and glints. Every word is a hidden child of the seal, and a move reveals the one it is named
 * after. Limb names and the argument of `beckon` must therefore match.
 */
import { IconManager } from "@/core/resources/IconManager";
import { BonesData } from "@/widgets/bones/BonesData";
import { picture } from "../../art/picture";
import { lettering } from "../../art/recipes/lettering";
import { type Move, rig, spin, swing } from "../../art/rig";
import { circle } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { glintRing, sunburst } from "./ornaments";

/**
 * Both spins and the beat are built on this length, so they end together when the move repeats.
 */
const LOOP = 6000;
const BEATS = 4;

/** Of the words, only that of the action shows. */
function beckon(word: string): Move<string> {
  // One track serves both axes, which keeps the seal round while it beats; the words scale along
  // as its children.
  const beat = swing(LOOP, 0.05, 1, BEATS);
  return {
    duration: LOOP,
    tracks: {
      light: { rotation: spin(LOOP) },
      glints: { rotation: spin(LOOP, -360) },
      seal: { scaleX: beat, scaleY: beat },
      [word]: { alpha: [[0, 1]] },
    },
  };
}

/**
 * Radius 51 plus half the stroke makes 53, which leaves one pixel to the edge.
 */
const seal = picture(108, 108, () => circle(54, 54, 51, { fill: "#10222c", stroke: "#f5c65a", strokeWidth: 4 }));
/**
 * Alpha 0 is the resting state. Without it, the five words that a move has no track for would show
 * too.
 */
const word = (text: string) => ({ parent: "seal", picture: lettering(text, { size: 34 }), alpha: 0 });

/** The seal that invites a tap to activate, advance or take something. */
export default defineContent({
  skeletons: {
    [IconManager.getBonesByName(BonesData.GENERAL_BUTTON)]: rig<string>(
      [-60, -60, 120, 120],
      {
        light: { picture: sunburst("orange", 220), blend: "add" },
        seal: { picture: seal },
        glints: { picture: glintRing("gold", 150), blend: "add" },
        jihuo: word("激活"),
        jinjie: word("进阶"),
        tupo: word("突破"),
        shengxing: word("升星"),
        lingqu: word("领取"),
        zhaohuan: word("许愿"),
      },
      {
        jihuo: beckon("jihuo"),
        jinjie: beckon("jinjie"),
        tupo: beckon("tupo"),
        shengxing: beckon("shengxing"),
        lingqu: beckon("lingqu"),
        zhaohuan: beckon("zhaohuan"),
      },
    ),
  },
});
