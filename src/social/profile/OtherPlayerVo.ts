import type { ChildShown } from "@/child/model/protocol";
import type { GoodsRecord } from "@/core/goods/protocol";
import type { LegendWeaponRecord } from "@/items/tips/tipSlots";
import type { PersonCard } from "../people/PersonCard";

/** How far somebody has come in one growth system. */
export interface GrowthShown {
  grade: number;
  step: number;
  /** The number of cards owned. */
  cards: number;
}

export interface ShikigamiShown {
  /** The card, and its stars. */
  s: number;
  ss: number;
  /** How often it was awakened. */
  ms?: number;
  life_grade?: number;
  /** By how much the inheritance has raised its quality. */
  inhe?: number;
  /** The power of its slot. */
  c?: number;
}

/**
 * A person as the profile shows them. A feature adds fields of its own, as optional ones, and fills them with `profile`
 * on the server.
 */
export interface OtherPlayerInfo extends PersonCard {
  god_force?: number;
  /** The honour medals, by kind. */
  mhonor?: Record<number, number>;
  /** The war band. */
  tn?: string;
  equips?: Pick<GoodsRecord, "tid" | "p1" | "p5">[];
  /** The skeletal model of the territory. */
  terr?: string;
  /** The soul rings worn. */
  rings?: Pick<GoodsRecord, "tid" | "p1" | "p2" | "p3">[];
  /** The legend weapon, once it is awake. */
  lw?: LegendWeaponRecord;
  /** The son types of the xian books and of the shentong that are worn. */
  xian?: number[];
  st?: number[];
  /** The stone levels of the parts, by the sub type of their equipment, and the grade of the stone master. */
  equip_up?: Record<number, number>;
  stoneMaster?: number;
  /** By slot. */
  gw?: Record<number, ShikigamiShown>;
  /** The children at work, by place. */
  ci?: Record<number, ChildShown>;
  /** By the master type of the system's cards. */
  upgMasType?: Record<number, GrowthShown>;
}

/** What the server has told of another player. */
export class OtherPlayerVo {
  readonly basicInfo: Partial<OtherPlayerInfo> = {};
  /** The server second at which it was last told. */
  readonly updateTime = { player: 0 };
}
