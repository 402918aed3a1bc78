import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GConfig } from "@/core/GConfig";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { HOUR_SECONDS } from "@/core/time/units";
import { Alert } from "@/core/ui/Alert";
import { singleton } from "@/core/utils/singleton";
import { type Cancel, escapeMarkup } from "@/engine";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import type { PersonCard } from "@/social/people/PersonCard";
import { CrossArenaMsgProxy } from "./CrossArenaMsgProxy";
import { FinalsPromptAction } from "./FinalsPromptAction";
import { type CrossArenaInfo, CrossOp, type Entrant, SeasonStatus } from "./protocol";
import { positionAt, roundSecond, supportsLeft } from "./rules";

/** A match that the player does not answer begins by itself. */
const CONFIRM_MS = 15_000;
/** The finals are announced until so many seconds after their hour has begun. */
const PROMPT_GRACE = 5;

/** The arena of all servers (`App.crossArena`): its ladder, and the finals of each week. */
export class CrossArenaManager {
  readonly crossArenaVo: CrossArenaInfo = {
    status: SeasonStatus.Ladder,
    cro1v1_score: 0,
    bestStage: 1,
    count: 0,
    bought: 0,
    victory: 0,
    boxes: 0,
    new_all_count: 0,
    log: [],
    round: 0,
    time: 0,
    toFight: false,
    entrants: [],
    rounds: [],
    mstand: {},
    supports: [],
  };
  /** The player wants one match after the other. */
  isAuto = false;
  /** A search is running. */
  matching = false;
  /** Somebody has been found, and the match has yet to begin: both must accept it. */
  hasRival = false;
  /** The finals have news that the player has not seen since the login. */
  finLoginRed = true;
  /** The places of the finals have been shown once they were over. */
  hasRank = false;
  private prompt = false;
  /** Takes the question back whether to accept a match. */
  private withdraw: Cancel | undefined;

  static get instance(): CrossArenaManager {
    return singleton(CrossArenaManager);
  }

  get isFinals(): boolean {
    return this.crossArenaVo.status >= SeasonStatus.Finals;
  }

  /** Asks whether to fight somebody who has been found. Nobody stands for a match that is off. */
  windowInfo(opponent: PersonCard | undefined): void {
    this.endMatching();
    if (!opponent) return;
    this.hasRival = true;
    const answer = (op: number) => () => {
      stopTimer();
      this.withdraw = undefined;
      CrossArenaMsgProxy.crossArenaRequest(op);
    };
    const confirm = answer(CrossOp.Confirm);
    const question = Language.getString("crossarena27", escapeMarkup(opponent.name));
    const decline = answer(CrossOp.Cancel);
    const cancel = () => {
      this.isAuto = this.hasRival = false;
      decline();
      DispatcherManager.dispatch(GEvent.CROSS_ARENA_MATCHED);
    };
    const close = Alert.offer(question, { confirm, cancel });
    const stopTimer = ClockManager.setTimeout(
      () => {
        close();
        confirm();
      },
      this,
      CONFIRM_MS,
    );
    this.withdraw = () => {
      stopTimer();
      close();
    };
  }

  /** Whatever was under way is over: the search, and the question. */
  endMatching(): void {
    this.matching = this.hasRival = false;
    this.withdraw?.();
    this.withdraw = undefined;
    DispatcherManager.dispatch(GEvent.CROSS_ARENA_MATCHED);
  }

  /** Tells once when the finals begin: after the login, or as the bracket is told. */
  promptByRound(): void {
    const start = roundSecond(0) ?? 0;
    const hour = Math.floor(App.clock.todaySecond / HOUR_SECONDS) * HOUR_SECONDS;
    const isDue = this.crossArenaVo.status === SeasonStatus.Finals && hour < start + PROMPT_GRACE;
    if (this.prompt || !isDue || !GConfig.AUTO_POPUPS || !isopen(MODE_SWITCHES[RoadMode.CrossArena], false)) return;
    this.prompt = true;
    App.aqueue.addAction(FinalsPromptAction);
  }

  // The finals

  getVoteNum(): number {
    return supportsLeft(this.crossArenaVo);
  }

  getPlayerVoByUid(uid: number): Entrant | undefined {
    return this.crossArenaVo.entrants.find((entrant) => entrant.uid === uid);
  }

  /** Who stands at a slot of the tree. */
  getPlayerInfo(slot: number, group: number): Entrant | undefined {
    const fid = positionAt(slot, group, this.crossArenaVo.rounds);
    return this.crossArenaVo.entrants.find((entrant) => entrant.fid === fid);
  }
}
