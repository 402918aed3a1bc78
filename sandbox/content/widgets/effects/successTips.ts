/*
 * Builds the success announcement as one skeleton with a move for each action. The words slam onto
 * a band, light and glints burst out behind them, and everything fades together. The table of
 * words drives it all: the loop adds one hidden limb and one move per entry, under the same name.
 */
import { IconManager } from "@/core/resources/IconManager";
import type { Key } from "@/engine/skeleton/format";
import { BonesData } from "@/widgets/bones/BonesData";
import type { SuccessAction } from "@/widgets/effects/successActions";
import { lettering } from "../../art/recipes/lettering";
import { type Limb, type Move, rig, spin } from "../../art/rig";
import { defineContent } from "../../build/defineContent";
import { band, glintRing, sunburst } from "./ornaments";

/**
 * Keyed by SuccessAction, so a new action does not compile until it has words here.
 */
const WORDS: Record<SuccessAction, string> = {
  jihuo: "激活成功",
  jinjie: "进阶成功",
  shengji: "升级成功",
  shengxing: "升星成功",
  tupo: "突破成功",
  jiling: "激灵成功",
  hecheng: "合成成功",
  qianghua: "强化成功",
  tunshi: "吞噬成功",
  xiulian: "修炼成功",
  zhuling: "注灵成功",
  jinhua: "进化成功",
  zhulian: "铸炼成功",
  yanxi: "研习成功",
  lingwu: "领悟成功",
  jilian: "祭炼成功",
  dujie: "渡劫成功",
  feisheng: "飞升成功",
  renwu: "任务完成",
  zhanling: "占领成功",
};

const END = 1400;
/** When the words hit the band, and when everything starts to leave. */
const IMPACT = 180;
const LEAVE = 1100;

/**
 * Fades in over 120 ms from the given time: 180 gives full strength from 300 to 1100, then a fade
 * to 1400. A start beyond 980 would put the keys out of order.
 */
const presence = (from: number): Key[] => [
  [0, 0],
  [from, 0],
  [from + 120, 1],
  [LEAVE, 1],
  [END, 0],
];
/**
 * Holds the starting size until the words land, so that the burst looks like their effect.
 */
const growth = (from: number, to: number): Key[] => [
  [0, from],
  [IMPACT, from, "out"],
  [700, to],
];
/**
 * The words shrink from 2.4 to 0.9 at the impact, spring back to 1.06 and settle at 1 by 380 ms.
 * An easing name shapes the stretch that follows its key.
 */
const slam: Key[] = [
  [0, 2.4, "in"],
  [IMPACT, 0.9, "out"],
  [280, 1.06, "inOut"],
  [380, 1],
];

/**
 * The band starts at 40 ms, ahead of the impact, so that the words have something to land on.
 */
function announcement(action: string): Move<string> {
  return {
    duration: END,
    tracks: {
      light: { alpha: presence(IMPACT), scaleX: growth(0.4, 1.5), scaleY: growth(0.3, 0.9) },
      band: {
        alpha: presence(40),
        scaleX: [
          [0, 0.1, "out"],
          [320, 1],
        ],
      },
      glints: { alpha: presence(IMPACT), scaleX: growth(0.3, 1.3), scaleY: growth(0.3, 1.3), rotation: spin(END, 40) },
      [action]: {
        alpha: presence(0),
        scaleX: slam,
        scaleY: slam,
        y: [
          [0, 0],
          [LEAVE, 0, "in"],
          [END, -30],
        ],
      },
    },
  };
}

const limbs: Record<string, Limb<string>> = {
  light: { picture: sunburst("orange", 240), blend: "add" },
  band: { picture: band(420, 72) },
  glints: { picture: glintRing("gold", 220), blend: "add" },
};
const moves: Record<string, Move<string>> = {};
// Runs before the export below reads both records. The limbs start at alpha 0 because a move has a
// track for its own words but none for the others.
for (const [action, words] of Object.entries(WORDS)) {
  limbs[action] = { picture: lettering(words, { size: 46 }), alpha: 0 };
  moves[action] = announcement(action);
}

export default defineContent({
  skeletons: {
    [IconManager.getBonesByName(BonesData.SUCCESS_TIPS)]: {
      ...rig([-210, -50, 420, 100], limbs, moves),
      resolution: 1.5,
    },
  },
});
