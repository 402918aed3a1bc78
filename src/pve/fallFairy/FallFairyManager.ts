import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { UIConst } from "@/core/ui/UIConst";
import { singleton } from "@/core/utils/singleton";
import type { CardGoods, FallFairyInfo, RunChange, TeamInvitation } from "./protocol";
import { challengesLeft } from "./rules";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The challenges, the open difficulties and the first clears. */
    FALLFAIRY_INFO: [];
    FALL_FAIRY_CHAT: [];
    FALL_FAIRY_INVITE: [];
    REFRESH_TEAM_LIST: [];
    /** The team goes in. */
    FALL_FAIRY_ENTER: [];
    /** The run on the map has changed, or a bought skill was cast. */
    FALL_FAIRY_LEVEL: [];
    /** A reward card was turned. */
    FALL_FAIRY_FLIP: [];
  }
}

export interface TeamChatLine {
  name: string;
  msg: string;
  cuid: number;
}

/** The present run. */
export interface LevelInfo extends RunChange {
  /** The skills that were bought and not cast yet, in order. */
  skillArr: number[];
  /** By skill, when it was last cast, on the frame clock; 0 for never. */
  skillcd: Record<number, number>;
}

export type Invitation = TeamInvitation & { inviteTime: number };

export const RunKind = { Alone: 0, Team: 1 } as const;

/** How many seconds an invitation is offered. */
export const INVITATION_SECONDS = 60;

/** The fall-fairy dungeon and its runs, which the war band's trial shares (`App.fallfairy`). */
export class FallFairyManager {
  readonly campInfo: FallFairyInfo & Required<Pick<FallFairyInfo, "td">> = { td: {} };
  levelInfo!: LevelInfo;
  chatInfo: TeamChatLine[] = [];
  /** By the team that invites. */
  inviteList: Record<string, Invitation> = {};
  /** Whom the player has invited to the present team. */
  hasInFaList: number[] = [];
  /** The cards' goods by quality, which the cards take out as they are turned. */
  resultInfo!: CardGoods;
  /** How many cards have been turned. */
  hasCount!: number;
  /** The difficulty that is selected. */
  currLevel = 0;
  /** A `RunKind`. */
  state: number | undefined;
  /** The team is on its way to the map, or there: closing its screen does not give it up. */
  isEnter = false;
  /** Somebody of the team is down. */
  hasDie = false;

  constructor() {
    this.beginRun();
  }

  static get instance(): FallFairyManager {
    return singleton(FallFairyManager);
  }

  /** Pushes are merged, so nothing of the last run may be left. */
  beginRun(): void {
    this.levelInfo = { skillArr: [], skillcd: {} };
    this.resultInfo = {};
    this.hasCount = 0;
    this.hasDie = false;
  }

  updateRun(change: RunChange): void {
    Object.assign(this.levelInfo, change);
    if (change.skill) this.levelInfo.skillArr.push(Math.floor(Number(change.skill)));
    DispatcherManager.dispatch(GEvent.FALL_FAIRY_LEVEL);
  }

  delTeamInfo(tid: string): void {
    delete this.inviteList[tid];
    DispatcherManager.dispatch(GEvent.REFRESH_TEAM_LIST);
  }

  /** A new team has formed, or the player has joined one. */
  teamUpdate(): void {
    if (!App.scene.isCanSwitc(false) || !App.team.myTeam.tid || App.ui.hasUI(UIConst.FALL_FAIRY_TEAM)) return;
    void App.ui.open(UIConst.FALL_FAIRY_TEAM);
  }

  /** The player has left the team, or goes in with it. */
  forgetTeam(): void {
    this.chatInfo = [];
    this.hasInFaList = [];
  }

  invitations(): Invitation[] {
    const isOffered = ({ inviteTime }: Invitation) => App.clock.serverSecond - inviteTime <= INVITATION_SECONDS;
    return Object.values(this.inviteList).filter(isOffered);
  }

  isHasInvite = (): boolean => this.invitations().length > 0;

  isNoResult = (): boolean => Object.values(this.resultInfo).every((goods) => goods.length === 0);

  getCurrCount = (): number => challengesLeft(this.campInfo);
}
