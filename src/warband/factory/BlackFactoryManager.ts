import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { singleton } from "@/core/utils/singleton";
import { ChatType } from "@/social/chat/ChatType";
import { SweepFoe, SweepOutcome } from "@/widgets/reward/BaseSweepView";
import { MapOutcome } from "@/world/map/protocol";
import { SceneType } from "@/world/map/rules";
import { BlackFactoryMsgProxy } from "./BlackFactoryMsgProxy";
import {
  type CatchLogEntry,
  type FactoryRecord,
  type FactoryResult,
  FightKind,
  type HumanRecord,
  NOT_A_MINER,
  OWN_MINERS,
  Side,
  Tie,
} from "./protocol";
import { catchRules, getCatchState, isMiner, JEER_PAUSE, RESCUE_THANKS, rescueRules } from "./rules";

/** A place in the list of miners; nobody works at an empty one. */
export interface MinerPlace {
  vo: HumanRecord | null;
}

const RESCUE_CHANNELS: readonly number[] = [
  ChatType.CHANNEL_11,
  ChatType.CHANNEL_13,
  ChatType.CHANNEL_16,
  ChatType.CHANNEL_17,
];
const NO_CHANNEL = -1;

/** The black factory (`App.blf`), where the caught work for whoever has caught them. */
export class BlackFactoryManager {
  readonly originInfo: FactoryRecord = {
    team: [],
    rl: [],
    tbwsl: [],
    g_c: 0,
    b_g_c: 0,
    s_c: 0,
    b_s_c: 0,
    rt: 0,
    st: 0,
    ac: 0,
    bws_last_ctime: 0,
    book: [],
    ridicule: {},
    help: {},
  };
  readonly catchLogOriginInfo: { m_1: CatchLogEntry[]; m_2: CatchLogEntry[] } = { m_1: [], m_2: [] };
  readonly slaveOwnedNum = OWN_MINERS;
  /** Whether the server has told of the factory yet. */
  initFinish = false;
  /** The channel of the call that the player follows. */
  reqChatType = NO_CHANNEL;

  /** By uid: the server second of the last jeer at somebody. */
  private readonly jeers = new Map<number, number>();
  /** Who was shown in each of the own places, so that nobody moves when the list is drawn again. */
  private places: (number | undefined)[] = [];
  private result: FactoryResult | undefined;

  static get instance(): BlackFactoryManager {
    return singleton(BlackFactoryManager);
  }

  /** The player, as the factory sees him. */
  get self(): HumanRecord | undefined {
    return this.originInfo.team.find(({ teamIdentity }) => teamIdentity === Side.Self);
  }

  get isCaught(): boolean {
    return this.self !== undefined && isMiner(this.self);
  }

  getCatchState = getCatchState;

  getCatchTimes(): number {
    return this.originInfo.g_c;
  }

  getRescueTimes(): number {
    return this.originInfo.s_c;
  }

  get mostCatches(): number {
    return catchRules().daily;
  }

  get mostRescues(): number {
    return rescueRules().daily;
  }

  /** The seconds until the player can call for help on a channel again. */
  getHelpRestTime(channel: number): number {
    return (this.originInfo.help[channel] ?? 0) - App.clock.serverSecond;
  }

  getTeamMemberNum(): number {
    return this.originInfo.team.length;
  }

  getCatchLogNum(): number {
    return this.getHtzsLogInfo().length + this.getBlfLogInfo().length;
  }

  getHtzsLogInfo(): CatchLogEntry[] {
    return this.current(this.catchLogOriginInfo.m_1);
  }

  getBlfLogInfo(): CatchLogEntry[] {
    return this.current(this.catchLogOriginInfo.m_2);
  }

  clearCathLogInfo(): void {
    BlackFactoryMsgProxy.reqClearCatchLog();
  }

  /** For an applicant of the band: 3 for whoever is nobody's miner. */
  checkSlaveType(uid: number): number {
    const applicant = App.bt.applicants.find((person) => person.uid === uid);
    return applicant?.bound ? Tie.Mate : NOT_A_MINER;
  }

  /** Puts the player's own places in front of a list of miners. Whoever stays keeps his place. */
  insertSelfSlaves(list: readonly MinerPlace[], owner: HumanRecord | undefined): MinerPlace[] {
    const miners = (owner?.miners ?? []).slice(0, this.slaveOwnedNum);
    const own: MinerPlace[] = Array.from({ length: this.slaveOwnedNum }, () => ({ vo: null }));
    const newcomers = miners.filter((miner) => {
      const place = own[this.places.indexOf(miner.uid)];
      if (place) place.vo = miner;
      return !place;
    });
    for (const place of own) place.vo ??= newcomers.shift() ?? null;
    this.places = own.map(({ vo }) => vo?.uid);
    return [...own, ...list];
  }

  sendJeer({ uid }: HumanRecord): void {
    const now = App.clock.serverSecond;
    const left = (this.jeers.get(uid) ?? Number.NEGATIVE_INFINITY) + JEER_PAUSE - now;
    if (left > 0) {
      showTip("btf_55", left);
      return;
    }
    this.jeers.set(uid, now);
    BlackFactoryMsgProxy.sendJeer(uid);
    showTip("btf_jeered");
  }

  /** Shows a fight that the server has decided. */
  showBattleResult(payload: FactoryResult): void {
    const { result, defObj } = payload;
    const { code, name = "", cap = 0, sex, svip, god_force = 0 } = defObj;
    if (code) {
      showTip(`btf_tips_code_${code}`);
      DispatcherManager.dispatch(GEvent.CLOSE_POP);
      return;
    }
    this.result = payload;
    const foe = { name, cap, sex, svip, god_force, head: defObj.head || 1, hfrm: defObj.hfrm || 1 };
    const win = result === 1 ? SweepOutcome.Won : SweepOutcome.Lost;
    const info = { ...foe, type: SweepFoe.Player, win };
    void App.ui.showPopup("BaseSweepGodForceView", info, this.sweepEnd, this);
    DispatcherManager.dispatch(GEvent.CLOSE_POP);
  }

  sweepEnd(): void {
    if (!this.result) return;
    const { result, type, defObj } = this.result;
    const { name = "", resultName } = defObj;
    const kind = type >= FightKind.Rescue ? type : FightKind.Catch;
    const oppo_name = (type <= FightKind.Rescue && resultName) || name;
    const awards = result && type === FightKind.Rescue ? previewGoods(RESCUE_THANKS) : [];
    const outcome = { stype: SceneType.Chapter, r: result ? MapOutcome.Win : MapOutcome.Loss, oppo_name, awards };
    void App.ui.showPopup(result ? "BlackFactoryWinFrame" : "BlackFactoryLoseFrame", outcome, false, kind);
  }

  /** The answer to a call for rescue that the player has followed. */
  showCaller(human: HumanRecord): void {
    if (!RESCUE_CHANNELS.includes(this.reqChatType)) return;
    this.reqChatType = NO_CHANNEL;
    if (human.master?.uid === App.playerVo.uid) showTip("btf_76");
    else if (!isMiner(human)) showTip("btf_75");
    // Nobody can rescue himself, but he can call others.
    else if (human.uid === App.playerVo.uid) void App.ui.showPopup("BlackFactoryRescuePop");
    else void App.ui.showPopup("BlackFactoryChatRescuePop", human);
  }

  private current(entries: readonly CatchLogEntry[]): CatchLogEntry[] {
    return entries.filter(({ expiration }) => expiration > App.clock.serverSecond);
  }
}
