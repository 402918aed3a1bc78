import { StaticData } from "@/core/config/StaticData";
import { sumOf } from "@/core/utils/lists";
import type { Army } from "./formation";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The creatures that fight for guilds. */
    GUILD_CHAMPIONS: readonly { name: string; model: string }[];
  }
}

/** Ids of the units of bosses, apart from those of people. */
const FIRST_CHAMPION = 9_000_000;

/** The creature that stands behind the squads of a guild, and with which its battle is lost. */
export function championOf({ id }: { id: number }, { soldiers }: Army): Army["boss"] {
  const members = Object.values(soldiers);
  const power = sumOf(members, (member) => member.power);
  const hp = Math.max(1, power);
  const { name = "", model: avater = "" } = StaticData.GUILD_CHAMPIONS[id % StaticData.GUILD_CHAMPIONS.length] ?? {};
  return { id: FIRST_CHAMPION + id, name, avater, familyid: id, hp, left: hp, power: hp / Math.max(1, members.length) };
}
