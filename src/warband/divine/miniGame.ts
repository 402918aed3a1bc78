import type { MiniAttrs } from "@/core/attributes/attributeMath";
import type { Param } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { ComConst } from "@/core/utils/ComConst";

/** What a legion is made of. */
export const LEGION_KEYS = ["legion_atk", "legion_def", "legion_hp", "legion_spd"] as const;
export type LegionKey = (typeof LEGION_KEYS)[number];

/** What something that grows is worth in a small game. */
export interface MiniGameAttrTemp extends Partial<Record<LegionKey, number>> {
  id: number;
  /** Named by the growth row, and the game that it counts in. */
  attr_id: number;
  games_type: number;
  /** The god force. */
  cap: number;
  /** The id of a `MiniSkillTemp`. */
  skill?: number;
}

export interface MiniSkillTemp {
  id: number;
  name: string;
  desc: string;
  /** What it deals to the foe, in per mille of a charge, and restores to its own side, in per mille of the attack. */
  harm?: number;
  heal?: number;
  /** The effect on the foe; for a phantom god, its figure. */
  ani_effect: string;
}

declare module "@/core/config/Tables" {
  interface Tables {
    minigameattrtemp: MiniGameAttrTemp;
    minigameskilltemp: MiniSkillTemp;
  }
}
declare module "@/core/config/rows" {
  interface UpgradeTemp {
    /** Its attribute groups in the small games: one that grows with its god force, and one that stays. */
    miniattrid?: number;
    miniattrid2?: number;
    /** Its skills in the small games: "game,skill|game,skill". */
    miniskillid?: Param;
  }
}

/** The small games. */
export const MiniGame = { Expedition: 1 } as const;

export const MiniGameAttrTempCate = {
  getTempByAttridAndType: (attrId: number | undefined, game: number): MiniGameAttrTemp | undefined =>
    attrId
      ? TemplateManager.getRows("minigameattrtemp").find((row) => row.attr_id === attrId && row.games_type === game)
      : undefined,

  /** The last skill that the text names for the game; 0 without one. */
  getSkillIdByIdAndType(skills: Param | undefined, game: number): number {
    const pairs = skills
      ? String(skills)
          .split(ComConst.SPL2)
          .map((pair) => pair.split(ComConst.SPL1).map(Number))
      : [];
    return pairs.findLast(([type]) => type === game)?.[1] ?? 0;
  },
};

export const miniSkill = (id: number | undefined): MiniSkillTemp | undefined =>
  id ? TemplateManager.getRow("minigameskilltemp", id) : undefined;

export const legionAttrs = (row: MiniGameAttrTemp | undefined): MiniAttrs =>
  Object.fromEntries(LEGION_KEYS.map((key) => [key, row?.[key] ?? 0]));

/** The strength of a legion in whole numbers. */
export function legionOf({ legion_atk = 0, legion_def = 0, legion_hp = 0, legion_spd = 0 }: MiniAttrs) {
  return {
    atk: Math.round(legion_atk),
    def: Math.round(legion_def),
    hp: Math.round(legion_hp),
    spd: Math.round(legion_spd),
  };
}
