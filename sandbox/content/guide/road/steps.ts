import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { ArtifactJump } from "@/advance/artifact/protocol";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { BladeJump } from "@/advance/blade/protocol";
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { EnlivenerJump } from "@/advance/enlivener/protocol";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { FaceMaskJump } from "@/advance/faceMask/protocol";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { FashionJump } from "@/advance/fashion/protocol";
import { fireSystem } from "@/advance/fire/fireSystem";
import { FireJump } from "@/advance/fire/protocol";
import { petSystem } from "@/advance/pet/petSystem";
import { PetJump } from "@/advance/pet/protocol";
import { RideJump } from "@/advance/ride/protocol";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardJumps } from "@/advance/shared/addCardEntrances";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { CardTask } from "@/advance/shared/protocol";
import { EXP_PER_ITEM, gradeAtExp, gradeCurves } from "@/advance/shared/rules/curves";
import { TailsmanJump } from "@/advance/talisman/protocol";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { SOUL_TASK, TrumpJump } from "@/advance/trump/protocol";
import { PinionJump } from "@/advance/wings/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { GuideEntry } from "@/core/guide/GuideEntry";
import { GoldGoods } from "@/draw/gold/protocol";
import { DRAW_JUMP } from "@/draw/hub/protocol";
import { DrawTask } from "@/draw/shared/protocol";
import { BagJump } from "@/items/bag/BagTab";
import { ItemTask } from "@/items/bag/ItemTask";
import { SmeltGoods } from "@/items/bag/rules";
import { HOLES } from "@/items/forging/gemRules";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { REFINING_JUMP, RefiningTask } from "@/items/refining/protocol";
import { OFFLINE_JUMP, OfflineTask } from "@/pve/offline/protocol";
import { RoleJump } from "@/role/frame/RoleTab";
import { GATHER_JUMP, GATHER_TASK } from "@/role/gather/protocol";
import { piecesForNext } from "@/role/gather/rules";
import { ShikigamiJump, ShikigamiTask, SkgmType } from "@/shikigami/model/protocol";
import { bossFoodBefore, bossStarsBefore } from "../../advance/growthLoot";
import { gradeWords, TRACK } from "../../advance/shared/gradeWords";
import { itemOf } from "../../advance/shared/RowBook";
import { SOUL_CRYSTAL } from "../../advance/trumpSouls";
import { times } from "../../art/svg";
import { equipmentId } from "../../core/goods/sampleGoods";
import { gemId } from "../../items/forging/goods";
import { suitPieceId } from "../../role/gather";
import { pieceNumber } from "../../shikigami/artifacts";
import {
  COMPANIONS,
  companionCard,
  FIRST_COMPANION,
  FIRST_COMPANION_CARD,
  SECOND_COMPANION,
} from "../../shikigami/roster";
import { SkgmGoods } from "../../shikigami/supplies";
import { evolutionStones, gold, speedUp, spirits, whetstones } from "../daily/prizes";
import { kill, type TaskGoal } from "../taskGoals";

/** A main task, with what must come before it. */
export interface Step extends Omit<TaskGoal, "reward"> {
  /** What it takes to do it, which the task before it pays. */
  needs?: readonly GoodsAmount[];
  /** Starts when the task before it is done. */
  guide?: GuideEntry;
  /** Its reward, in place of the chapter's gold and experience. */
  gift?: readonly GoodsAmount[];
}

export const guided = (step: Step, gid: number, gpm?: number): Step => ({ ...step, guide: { gid, gpm } });

// Equipment

const WEAPON = 2001;
const PARTS = 10;
const Quality = { Plain: 3, Good: 4 } as const;
const COINS_PER_PIECE = 30;
const SPIRIT_SECONDS = 120;

const piece = (place: number, quality: number): GoodsAmount => ({
  tid: equipmentId(WEAPON + place, quality, 1),
  count: 1,
});

/** Filling the places up to `total`, of which `had` are filled already. */
export function wear(total: number, had = 0): Step {
  const needs = times(total - had, (index) => piece(had + index, Quality.Good));
  return { type: ItemTask.Wear, mv: total, jid: RoleJump.Equipment, de: `穿戴${total}件装备`, needs };
}

/** What the monsters have dropped. A bag that they have filled could not take scrap, and the task before would stall. */
export const smeltLoot: Step = { type: ItemTask.Smelt, mv: 4, jid: BagJump.Smelting, de: "熔炼多余装备" };

/** Before anything drops. The scrap is worse than the first three pieces worn, as the furnace spares what is better. */
export const smeltScrap: Step = {
  ...smeltLoot,
  needs: times(smeltLoot.mv, (index) => piece(index % 3, Quality.Plain)),
};

export const make: Step = {
  type: ItemTask.Make,
  mv: 1,
  jid: BagJump.Make,
  de: "打造一件装备",
  needs: [{ tid: SmeltGoods.coin, count: COINS_PER_PIECE }],
};

/** Bringing all ten parts to a grade, from the one that they `had`. */
export function strengthen(grade: number, had = 0): Step {
  const stones = times(grade - had, (index) => PARTS * Math.floor(1 + (had + index) / 2));
  const needs = [whetstones(stones.reduce((sum, count) => sum + count)), gold(1000 * grade * (grade - had))];
  return { type: ForgingTask.StrengthTotal, mv: PARTS * grade, jid: ForgingJump.Strengthen, de: "强化总等级", needs };
}

export const inlay: Step = {
  type: ForgingTask.GemTotal,
  mv: HOLES.length,
  jid: ForgingJump.Gems,
  de: "镶嵌宝石",
  needs: HOLES.map((hole) => ({ tid: gemId(hole, 1), count: HOLES.length })),
};

export const evolve: Step = {
  type: ForgingTask.StoneTotal,
  mv: 1,
  jid: ForgingJump.Stones,
  de: "进化一件装备",
  needs: [evolutionStones(2)],
};

/** Putting in is enough: a player who has lingered may hold spirits that take hours. */
export const refine: Step = {
  type: RefiningTask.PutIn,
  mv: 1,
  jid: REFINING_JUMP,
  de: "炼化一缕妖魄",
  needs: [spirits(1), speedUp(SPIRIT_SECONDS)],
};

export const gatherSuit: Step = {
  type: GATHER_TASK,
  mv: 1,
  jid: GATHER_JUMP,
  de: "激活套装属性",
  needs: times(piecesForNext(0), (index) => ({ tid: suitPieceId(1, index + 1), count: 1 })),
};

// Card systems

export interface Treasure {
  system: CardSystem;
  name: string;
  jumps: CardJumps;
}

export const Treasures = {
  artifact: { system: artifactSystem, name: "神兵", jumps: ArtifactJump },
  fashion: { system: fashionSystem, name: "时装", jumps: FashionJump },
  ride: { system: rideSystem, name: "坐骑", jumps: RideJump },
  wings: { system: wingSystem, name: "仙翼", jumps: PinionJump },
  pet: { system: petSystem, name: "灵宠", jumps: PetJump },
  talisman: { system: talismanSystem, name: "法器", jumps: TailsmanJump },
  blade: { system: bladeSystem, name: "飞剑", jumps: BladeJump },
  fire: { system: fireSystem, name: "灵火", jumps: FireJump },
  enlivener: { system: enlivenerSystem, name: "器灵", jumps: EnlivenerJump },
  mask: { system: faceMaskSystem, name: "面具", jumps: FaceMaskJump },
} satisfies Record<string, Treasure>;

const raise = ({ system, name, jumps }: Treasure, grade: number): Step => ({
  type: CardTask.Grade,
  tar: system.types.card,
  mv: grade,
  jid: jumps.grade,
  de: `${name}升到${gradeWords(grade)}`,
});

export function begin(treasure: Treasure): Step {
  const { curve = gradeCurves } = treasure.system;
  const count = curve.needExp(TRACK, 1) / EXP_PER_ITEM;
  return { ...raise(treasure, 1), needs: [{ tid: itemOf(treasure.system.types.grade ?? 0), count }] };
}

/** Raising a track as far as the bosses before this chapter have paid for. */
export function train(treasure: Treasure, chapter: number): Step {
  const exp = bossFoodBefore(treasure.system, chapter) * EXP_PER_ITEM;
  return raise(treasure, gradeAtExp(TRACK, exp, treasure.system.curve));
}

/** Activating its first card. */
export function activate({ system, name, jumps }: Treasure): Step {
  const { card } = system.types;
  const needs = [{ tid: itemOf(card), count: 1 }];
  return { type: CardTask.Stars, tar: card, mv: 1, jid: jumps.cards, de: `激活${name}幻化`, needs };
}

/** Raising its cards as far as the bosses before this chapter have left copies for. */
export function starUp({ system, name, jumps }: Treasure, chapter: number): Step {
  const mv = bossStarsBefore(system, chapter);
  return { type: CardTask.Stars, tar: system.types.card, mv, jid: jumps.cards, de: `${name}幻化共${mv}星` };
}

/** Activating and wearing its second card, which a boss must have left. */
export function showOff({ system, name, jumps }: Treasure): Step {
  const tar = itemOf(system.types.card, 2);
  return { type: CardTask.Wear, tar, mv: 1, jid: jumps.finerLook, de: `激活并幻化新${name}` };
}

// The rest

export const rescueCompanion: Step = {
  ...kill(8),
  de: `清剿妖物，救出${FIRST_COMPANION.name}`,
  gift: [{ tid: FIRST_COMPANION_CARD, count: 1 }],
};

/** The first slot waits for the companion that was rescued. */
export const takeAlong: Step = {
  type: ShikigamiTask.Slots,
  mv: 1,
  jid: ShikigamiJump.Slots,
  de: `带上${FIRST_COMPANION.name}同行`,
};

export const feedCompanion: Step = {
  type: ShikigamiTask.Levels,
  mv: 2,
  jid: ShikigamiJump.Slots,
  de: "提升式神等级",
  needs: [{ tid: SkgmGoods.dew, count: 3 }],
};

/** A rarer companion of the first slot joins, and takes its place. */
export const relieveCompanion: Step = {
  type: ShikigamiTask.Fielded,
  tar: SECOND_COMPANION.id,
  mv: 1,
  jid: ShikigamiJump.Slots,
  de: `派${SECOND_COMPANION.name}上阵`,
  needs: [{ tid: companionCard(SECOND_COMPANION.id), count: 1 }],
};

/** A first try at what the companions' later pages grow. */
function tryOut(tar: number, jid: number, de: string, tid: number, count: number): Step {
  return { type: ShikigamiTask.Grades, tar, mv: 1, jid, de, needs: [{ tid, count }] };
}

const FIRST_PIECE = itemOf(SkgmType.Artifact, pieceNumber(FIRST_COMPANION, 0));

/** The first card of a new companion brings it at once, and another raises it. */
const starCompanions = (mv: number, needs: readonly GoodsAmount[]): Step => ({
  type: ShikigamiTask.Grades,
  tar: SkgmType.Card,
  mv,
  jid: ShikigamiJump.Stars,
  de: "提升式神星级",
  needs,
});

/** The first two companions have a star each by now. */
export const starCompanion = starCompanions(3, [{ tid: FIRST_COMPANION_CARD, count: 1 }]);
/** The most common of those whom the divine expedition's line-up takes by itself. They are a match for its first bosses. */
const ALLIES = COMPANIONS.filter(({ quality }) => quality === 6);
export const gatherCompanions = starCompanions(
  starCompanion.mv + 2 * ALLIES.length,
  ALLIES.map(({ id }) => ({ tid: companionCard(id), count: 2 })),
);
export const arrayCompanions: Step = {
  type: ShikigamiTask.Formations,
  mv: 1,
  jid: ShikigamiJump.Formations,
  de: "提升式神阵法",
  needs: [{ tid: SkgmGoods.flag, count: 2 }],
};
export const teachCompanions = tryOut(
  SkgmType.TalentSkill,
  ShikigamiJump.Talents,
  "领悟式神天赋技",
  SkgmGoods.insight,
  2,
);
export const armCompanion = tryOut(SkgmType.Artifact, ShikigamiJump.Artifacts, "激活式神法宝", FIRST_PIECE, 1);
export const findTreasure = tryOut(
  SkgmType.Treasure,
  ShikigamiJump.Treasures,
  "激活式神宝物",
  itemOf(SkgmType.Treasure),
  1,
);
export const refineBody = tryOut(SkgmType.Hongmeng, ShikigamiJump.Hongmeng, "修炼鸿蒙道体", SkgmGoods.qi, 3);

export const collectIncome: Step = { type: OfflineTask.EverReceived, mv: 1, jid: OFFLINE_JUMP, de: "领取挂机收益" };

/** Ten draws after those that the guide has made. */
export const drawAgain: Step = {
  type: DrawTask.Total,
  mv: 20,
  jid: DRAW_JUMP,
  de: "累计召灵20次",
  needs: [{ tid: GoldGoods.ticket, count: 10 }],
};

export const wakeSoul: Step = {
  type: SOUL_TASK,
  mv: 1,
  jid: TrumpJump.souls,
  de: "凝成一道器魂",
  needs: [{ tid: SOUL_CRYSTAL, count: 4 }],
};
