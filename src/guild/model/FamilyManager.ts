import "./familyEvents";
import { App } from "@/core/App";
import { showNotice } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";
import { StringUtil } from "@/core/utils/StringUtil";
import { singleton } from "@/core/utils/singleton";
import { clearScreens } from "@/widgets/frame/clearScreens";
import { newCollege } from "./college";
import { newHunter } from "./hunter";
import { holdsPosition, Position } from "./positions";
import {
  type Applicant,
  FoundingKind,
  type GuildBattleResult,
  type GuildFigure,
  type GuildMember,
  type GuildRecord,
  type GuildTasks,
} from "./protocol";
import { cooldownEnd, foundingTerms, GUILD_COIN, MOST_NAME_LENGTH } from "./rules";

const LEAST_NAME_LENGTH = 4;

/** The screens that only members may see. They close when the membership ends. */
export const guildScreens = new Set<ScreenId>([UIConst.FAMILY]);

/** The beast's experience in this cycle and the last. */
interface EggRecord {
  cycle_cur?: number;
  cycle_last?: number;
  last?: number;
  isFirst?: boolean;
  melc?: number;
  mes_1?: number;
  mes_2?: number;
}

/** What begins anew when the player leaves a guild. */
class GuildState {
  familyInfo: GuildRecord = {};
  /** Those who want to join, if the player decides about them. */
  applicants: readonly Applicant[] = [];
  /** The names of members by id, also of those who have left. */
  familyNameList = new Map<number, string>();
  /** The members' figures, as far as they have been asked for. */
  figures = new Map<number, GuildFigure>();
  /** The level has changed since the player joined. */
  fupgradeStatus = false;
  resultInfo: Omit<GuildBattleResult, "item"> & { item?: GoodsAmount[] } = {};
  monsterEggInfo: EggRecord = {};
  hunterInfo = newHunter();
  collegeInfo = newCollege();
  taskInfo: GuildTasks = { gz: 0, jz: 0 };
  /** The player's grade in each line of the beast's blood. */
  familyBloodInfo: Record<string, number> = {};
}

/** The player's guild, and the guilds to choose from (`App.family`). */
export class FamilyManager extends GuildState {
  /** A battle result has arrived. */
  isOpen = false;

  static get instance(): FamilyManager {
    return singleton(FamilyManager);
  }

  get isJoin(): boolean {
    return Boolean(this.familyInfo.id);
  }

  get members(): readonly GuildMember[] {
    return this.familyInfo.mlist ?? [];
  }

  /** The guild coins, which are goods like any others. */
  get fShopCion(): number {
    return App.goods.getCountByTId(GUILD_COIN);
  }

  /** The stage of the guild's beast, which fights for every member. */
  get fmaGrade(): number {
    return this.isJoin ? (this.familyInfo.fma ?? 0) : 0;
  }

  getBloodGrade(sonType: number): number {
    return this.familyBloodInfo[sonType] ?? 0;
  }

  /** The test behind every right in the guild. */
  holds(lowest: number): boolean {
    return this.isJoin && holdsPosition(this.familyInfo.pd, lowest);
  }

  getNameByLevel(position: number): string {
    return Language.find(`chat_position_${position}`) ?? "";
  }

  getLeaderInfo(): GuildMember | undefined {
    return this.members.find(({ pd }) => pd === Position.Leader);
  }

  /** The last server second in which no guild takes the player. */
  get cooldownEnd(): number {
    return cooldownEnd(App.playerVo.fpjt);
  }

  /** Whoever has never left a guild, or has taken the cure since, need not wait. */
  isLeaveNoCd(): boolean {
    return App.playerVo.fpjt === 0;
  }

  getGeneralCreatePrice = (): number => foundingTerms(FoundingKind.Normal).price;
  getSuperCreatePrice = (): number => foundingTerms(FoundingKind.Premium).price;
  getNormalSvip = (): number => foundingTerms(FoundingKind.Normal).svip;
  getSuperSvip = (): number => foundingTerms(FoundingKind.Premium).svip;

  /** The strict rule for a guild's name. A name that breaks it brings a notice. */
  checkFamilyName(name: string): boolean {
    const fault = nameFault(name);
    if (fault) showNotice(Language.getString(fault));
    return !fault;
  }

  clearFamilyInfo(): void {
    Object.assign(this, new GuildState());
    DispatcherManager.dispatch(GEvent.FAMILY_CLEARED);
  }

  /** The player is in no guild (any more). The guilds to choose from stay. */
  resetHandler(): void {
    const { fl } = this.familyInfo;
    const isInside = [...guildScreens].some((screen) => App.ui.hasUI(screen));
    this.clearFamilyInfo();
    this.familyInfo.fl = fl;
    if (isInside) clearScreens();
    DispatcherManager.dispatch(GEvent.FAMILY_INFO);
  }
}

function nameFault(name: string): string | undefined {
  const length = StringUtil.getStringLength(name);
  if (!name) return "famSel11";
  if (!/^[\u4E00-\u9FA5\w]+$/.test(name)) return "famSel12";
  if (length < LEAST_NAME_LENGTH) return "famSel13";
  return length > MOST_NAME_LENGTH ? "famSel14" : undefined;
}
