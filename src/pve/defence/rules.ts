import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { type CampTemp, CampType } from "../campaign/camps";
import type { DefenceMonster } from "../godsPlane/protocol";
import { DefenceGoods } from "./protocol";

declare module "@/core/config/Tables" {
  interface Tables {
    defencewavetemp: WaveTemp;
  }
}

/** One kind of monster of a wave. */
export interface WaveTemp extends DefenceMonster {
  id: number;
  camp: number;
  /** From 1. */
  floor: number;
}

const USUAL_GAP = 300;
const UNKNOWN_HEALTH = 99_999_999;
const BOSS = 1;
/** Even the weakest saints leave a scratch. */
const LEAST_SHARE = 0.1;

/** From the easiest. */
export const defenceCamps = (): CampTemp[] =>
  TemplateManager.getRows("camptemp")
    .filter(({ type }) => type === CampType.AthenaDefence)
    .sort((one, other) => Number(one.sp4) - Number(other.sp4));

export const waveCount = ({ sp1 }: CampTemp): number => Number(sp1);

/** The strength that a difficulty asks of the saints. */
export const askedPower = (camp: CampTemp | undefined): number => Number(camp?.sp7 || 0);

/** The milliseconds between two monsters. */
export const spawnGap = ({ sp2 }: CampTemp): number => Number(sp2) || USUAL_GAP;

export const isBossRow = ({ spx }: Pick<DefenceMonster, "spx">): boolean => spx === BOSS;

/** A difficulty opens to saints who are a match for the one before. */
export const isCampReached = (camp: CampTemp, power: number): boolean =>
  power >= askedPower(defenceCamps().find(({ sp4 }) => Number(sp4) === Number(camp.sp4) - 1));

export const waveMonsters = ({ tid }: CampTemp, floor: number): DefenceMonster[] =>
  TemplateManager.getRows("defencewavetemp").flatMap(({ id: _, camp, floor: wave, ...monster }) =>
    camp === tid && wave === floor ? monster : [],
  );

/** A monster's health, which grows from wave to wave. */
export function monsterHealth({ sp3 }: CampTemp, attrid: number, floor: number): number {
  const hp = TemplateManager.getAttriTempsById(attrid)?.hp;
  return hp === undefined ? UNKNOWN_HEALTH : Math.floor(hp * Number(sp3 || 1) ** (floor - 1));
}

/** The share of their strength that saints can use: all of it from what the wave asks, and ever less below that. */
export function suppression(camp: CampTemp, power: number, floor: number): number {
  const asked = askedPower(camp) * Number(camp.sp3 || 1) ** (floor - waveCount(camp));
  return asked > 0 ? Math.min(1, Math.max(LEAST_SHARE, power / asked)) : 1;
}

/** What a wave leaves. */
export function waveGoods(camp: CampTemp, floor: number): GoodsAmount[] {
  const chest = waveMonsters(camp, floor).some(isBossRow) ? [{ tid: DefenceGoods.Chest, count: 1 }] : [];
  return [...previewGoods(camp.pre), ...chest];
}

/** What Athena gives for a defence that holds to the end. */
export const victoryGoods = ({ sp5 }: CampTemp): GoodsAmount[] => previewGoods(sp5);

/** No run can have got past a wave sooner, in milliseconds from its start. */
export function leastTime(camp: CampTemp, floor: number): number {
  let time = 0;
  for (let wave = 1; wave <= floor; wave++) {
    time += spawnGap(camp) * (sumOf(waveMonsters(camp, wave), ({ count }) => count) - 1);
  }
  return time;
}
