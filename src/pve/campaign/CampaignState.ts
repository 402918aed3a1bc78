import type { RobotVO } from "@/battle/records/RobotVO";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { BossListEntry, DamageInfo, RollEntry } from "@/world/map/protocol";
import type { CampTemp } from "./camps";
import {
  type ActivityProgress,
  type CampVo,
  type Counters,
  type CrossBossCounts,
  type CrossBossPanel,
  type EntryTimes,
  type FieldBossCounts,
  GodCampVo,
  type InfiniteCampInfo,
  type KillCounts,
  type MonsterGodInfo,
  SuitCampInfo,
  type TaleInfo,
  UltimateDemonVo,
  type VipBossInfo,
} from "./protocol";

/** What the campaign model stores. */
export class CampaignState {
  // From the server: bosses
  readonly campVoDic: Record<string, CampVo> = {};
  readonly taleInfo: TaleInfo = {};
  readonly devilInfo: Counters = {};
  readonly singleBossInfo: Counters = {};
  readonly vipBossInfo: VipBossInfo = {};
  readonly manyBossCountInfo: FieldBossCounts = {};
  /** The first solo boss has been beaten. */
  isOverFiftyBoss = false;
  readonly ultimateVo = new UltimateDemonVo();
  readonly monsterGodInfo: MonsterGodInfo = {};
  readonly crBossInfo: { panelInfo: CrossBossPanel; countInfo: CrossBossCounts } = {
    panelInfo: { hp: 0, time: 0, score: 0, name: "" },
    countInfo: { cbb: 0, cbdrr: 0, cbrc: 0, dmg: 0 },
  };

  // From the server: camps
  readonly enterTimeDict: EntryTimes = {};
  readonly plotCamInfo: Record<string, ActivityProgress> = {};
  readonly godInfo = new GodCampVo();
  readonly suitInfo = new SuitCampInfo();
  readonly infExpInfo: InfiniteCampInfo = {};
  readonly infGoldInfo: InfiniteCampInfo = {};
  readonly infBatchInfo: InfiniteCampInfo = {};
  readonly sweepInfo: Counters = {};
  readonly unrealMonsterTimeInfo: Record<string, number | string> = {};
  palaceCoin = 0;
  /** Who has won a boss of the palace lately, the latest last. */
  palaceHeroes: readonly string[] = [];
  /** The palace's tickets that the player has bought today. */
  palaceBought = 0;
  /** The monster camp's multiple-reward choice is on. */
  ismu = false;

  // From the server: the present map
  readonly luckyInfo: { m: Record<string, RollEntry>; item?: GoodsAmount } = { m: {} };
  readonly damageInfo: DamageInfo = {};
  monsterKillInfo: KillCounts = { t: 0, c: 0 };
  unrealMonsterKillInfo: KillCounts = { t: 0, c: 0 };
  monsterRewardArr: GoodsAmount[] = [];
  luanxinghaiRewardArr: GoodsAmount[] = [];
  unrealBossList: BossListEntry[] = [];
  /** The buffs that are on sale here, and those bought. */
  mapBuffs: number[] = [];
  boughtMapBuffs: number[] = [];

  // Set by the map's controller
  /** A duel, or the chapter's boss, is being fought on the chapter map. */
  isArena = false;
  isMainBoss = false;
  /** The boss whose life bar shows. */
  curBossId = 0;
  mapJoinData: unknown;

  // Set by a screen before it enters a map, for that map's controller
  /** The opponent of the next mirror fight. */
  robotList: RobotVO[] = [];
  towerMapType = 0;
  godCampIndex = 0;
  suitCampIndex = 0;
  suitCampType = 0;
  isEnterUnrealCamp = false;
  /** A field boss of the first turn was entered directly, which makes a cooldown of `cdTime` seconds apply. */
  timeTarget = false;
  cdTime = 0;
  curCrBossCamp: CampTemp | undefined;
  crBossMinStep = 1;

  /** By scene type, whether the first charge has been offered on leaving, and on entering. */
  readonly mapPopIdObj: Record<number, boolean> = {};
  readonly mapPopTipsIdObj: Record<number, boolean> = {};

  /** Floors may be cleared by power alone. */
  get isOpenSweep(): boolean {
    return Boolean(this.sweepInfo.open);
  }
}
