import type { CountOf } from "@/advance/shared/rules/Verdict";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { type ConditionTest, isRowReached } from "@/core/conditions/rules";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers, asText } from "@/core/config/configParsers";
import type { PrivilegeTemp } from "@/core/config/rows";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import type { GoodsRecord } from "@/core/goods/protocol";
import { SOUL_PRIVILEGE, type SoulRecord } from "../protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** By soul index: the total years that activate it. */
    SOULLINK_BAG_OPEN: number[];
    /** By soul index: the highest ring value that it accepts. */
    SOULLINK_BAG_INLAY: number[];
    /** By soul index: its figure. */
    SOULLINK_AVATAR: number[];
    /** The first entry is what one fusion takes. */
    SOULLINK_CONF: GoodsAmount[];
    /** The goods of the three kinds of pills. */
    SOUL_FORCE_PILLS: number[];
  }
}

declare module "@/core/config/StaticData" {
  interface StaticValues {
    SOUL_NUM: number;
    SOULRING_NUM: number;
    /** The cards of a guide fetter. */
    SOULGUIDE_MAX_NUM: number;
    /** By the row id of a bone, the part of the skeleton that it is. */
    SOULBOND: Record<number, number>;
  }
}

type ListName = "SOULLINK_BAG_OPEN" | "SOULLINK_BAG_INLAY" | "SOULLINK_AVATAR" | "SOUL_FORCE_PILLS";

for (const name of ["SOULLINK_BAG_OPEN", "SOULLINK_BAG_INLAY", "SOULLINK_AVATAR", "SOUL_FORCE_PILLS"] as const) {
  ConfigManager.instance.define(name, asNumbers);
}
ConfigManager.instance.define("SOULLINK_CONF", (raw) => parseGoodsList(asText(raw)));

/** What the soul's rules need to know of a player. The client and the sandbox each answer it from their own records. */
export interface SoulOwner {
  readonly record: SoulRecord;
  readonly countOf: CountOf;
  readonly test: ConditionTest;
  piecesIn(bag: number): readonly Readonly<GoodsRecord>[];
}

export function configuredAt(name: ListName, index: number): number {
  return ConfigManager.instance.getDataByName(name)?.[index] ?? 0;
}

export function fuseCost(): GoodsAmount | undefined {
  return ConfigManager.instance.getDataByName("SOULLINK_CONF")?.[0];
}

/** The condition of a soul's force, and of the body of the same number. */
function unlockRow(number: number): PrivilegeTemp | undefined {
  return PrivilegeTempCate.instance.getTempByMasAndSonType(SOUL_PRIVILEGE, number)[0];
}

export function meetsUnlockRow(owner: SoulOwner, number: number): boolean {
  return isRowReached(unlockRow(number), owner.test);
}
