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
}
