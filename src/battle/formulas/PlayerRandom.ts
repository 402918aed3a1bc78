import type { BattleAvo } from "../records/BattleAvo";
import { UnitType } from "../records/UnitType";
import type { RandomData } from "./protocol";

/** The rolls that the server last sent. */
export class PlayerRandom {
  static ranVo: RandomData | undefined;

  static get ranLen(): number {
    return PlayerRandom.ranVo?.bl ?? 0;
  }

  /** The list of the player, or of the companion or child in a slot. */
  static getRandom(type: number, index = 0): readonly number[] | undefined {
    const data = PlayerRandom.ranVo;
    if (type === UnitType.Role) return data?.p;
    if (type === UnitType.Shikigami) return data?.s[index];
    if (type === UnitType.Child) return data?.c[index];
    return undefined;
  }

  /** Hands a unit of the player's side its list, when it does not have the latest yet. */
  static supply(unit: BattleAvo): void {
    const list = unit.isplayer ? PlayerRandom.getRandom(unit.type, Number(unit.key)) : undefined;
    if (!list || list === unit.ranVo.ranList) return;
    unit.ranVo.ranList = list;
    unit.ranVo.currIndex = 0;
  }
}
