import "./chatEvents";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { usable } from "@/core/utils/basics";
import { StringUtil } from "@/core/utils/StringUtil";
import { singleton } from "@/core/utils/singleton";
import type { OtherPlayerVo } from "../profile/OtherPlayerVo";
import { ChatGate } from "./ChatGate";
import { ChatType, SpeakerKind } from "./ChatType";
import { ChatVO } from "./ChatVO";
import { channels, type ListName, MAX_NUM_20 } from "./channels";
import { clickFamilyItem, clickShowItem } from "./chatLinks";
import type { FamilyLogEntry } from "./text/familyLogText";
import { getFormatBulletinString } from "./text/lineText";

/** The shield options hide players below this super-VIP grade, and below this level. */
const SHIELDED_VIP = 2;
const SHIELDED_LEVEL = 200;

/** The strip on the main screen offers the lines of ordinary players from this chapter on. */
const NEWCOMERS_END = 5;
/** Shows that belong on the strip although the line has no words. */
const STRIP_SHOWS: ReadonlySet<number> = new Set([11, 12, 13, 18, 21, 22, 23, 24]);
const STRIP_ONLY_BARE = 23;
/** A local line about something that only this server has is not repeated to the world. */
const LOCAL_SHOW = 20;

/** Whose lines the client makes up, for newcomers. */
const MADE_UP: ReadonlySet<number> = new Set([SpeakerKind.Robot, SpeakerKind.Bulletin]);

/** The bits of `haveUnreadMsg`. */
const UNREAD: readonly [list: ListName, value: number][] = [
  ["chatList", 1],
  ["martialArtList", 2],
  ["localChatList", 3],
  ["marryList", 4],
];

/** The lines of every public channel, and what the player has set for the chat (`App.chat`). */
export class ChatManager {
  chatList: ChatVO[] = [];
  localChatList: ChatVO[] = [];
  systemList: ChatVO[] = [];
  secretNewsList: ChatVO[] = [];
  martialArtList: ChatVO[] = [];
  marryList: ChatVO[] = [];
  familyList: ChatVO[] = [];
  battleTeamList: ChatVO[] = [];
  /** What the strip on the main screen shows, newest last. */
  newestChatList: ChatVO[] = [];

  /** The blocked players, by account id. */
  blacklist: Record<number, 1> = {};
  closeUnderVip2State = 0;
  closeUnder200State = 0;
  horn = 0;
  /** The lines to the world that take no horn today. */
  freeLines = 0;
  /** What the server has told of others, by account id. */
  readonly playerInfoList: Record<number, OtherPlayerVo> = {};
  /** The chat frames owned, son type to grade, and `use`, the one in use. */
  activateChatFrameDic: Record<number, number> & { use?: number } = {};
  /** Stars of the emoticon sets owned, by son type. */
  espInfo: Record<number, number> = {};

  familyLog: FamilyLogEntry[] = [];

  /** The frame is open, and shows the world or the local lines. */
  openChatFrame = false;
  isTale = false;
  /** The player has said something today. */
  alreadySendOnceChat = false;
  readonly gate = new ChatGate();

  static get instance(): ChatManager {
    return singleton(ChatManager);
  }

  /** Stores a line with those of its channel. */
  addOneChatVo(vo: ChatVO | undefined): void {
    if (!vo) return;
    if (vo.op === ChatType.CHANNEL_NOTICE) {
      DispatcherManager.dispatch(GEvent.CHAT_NOTICE, vo);
      return;
    }
    const isPublic = vo.op === ChatType.CHANNEL_2 || vo.op === ChatType.CHANNEL_8 || vo.op === ChatType.CHANNEL_10;
    if (vo.op === ChatType.CHANNEL_16 || (isPublic && this.checkIsInstall(vo))) return;
    if (vo.uid === App.playerVo.uid) vo.read = true;
    if (vo.op === ChatType.CHANNEL_13 && !vo.typed) vo.text = decodeInvitation(vo.text);
    if (belongsOnStrip(vo)) this.newestChatList = [...this.newestChatList, vo].slice(-MAX_NUM_20);
    this.store(vo);
    // The world has the local lines too. Whoever has read one there has read it here.
    if (vo.op === ChatType.CHANNEL_8 && vo.item?.jt !== LOCAL_SHOW) this.store(vo, ChatType.CHANNEL_2);
  }

  private store(vo: ChatVO, op = vo.op): void {
    const channel = channels.get(op);
    if (!channel) return;
    const max = channel.list === "chatList" && App.playerVo.urt ? MAX_NUM_20 : channel.max;
    this[channel.list] = [...this[channel.list], vo].slice(-max);
  }

  /**
   * Replaces all lines but those that only the client knows. What was not there before counts as read at login, and as
   * news after a reconnection.
   */
  restore(lines: readonly ChatVO[], areNews: boolean): void {
    const keyOf = ({ op, uid, rtime, text, redBagId }: ChatVO) => `${op},${uid},${rtime},${text},${redBagId}`;
    const known = new Map(this.allLists().flatMap((list) => list.map((vo) => [keyOf(vo), vo.read] as const)));
    const own = this.chatList.filter(({ redBagType, urt }) => redBagType || MADE_UP.has(urt));
    for (const name of LISTS) this[name] = [];
    this.newestChatList = [];
    for (const vo of [...lines, ...own].sort((a, b) => a.rtime - b.rtime)) {
      vo.read = known.get(keyOf(vo)) ?? !areNews;
      this.addOneChatVo(vo);
    }
    DispatcherManager.dispatch(GEvent.CHAT_RESTORED);
  }

  /** Whether the player has hidden the sender of a line. */
  checkIsInstall({ uid, urt, svip, grade }: ChatVO): boolean {
    if (uid <= 0 || uid === App.playerVo.uid) return false;
    if (this.blacklist[uid]) return true;
    if (urt === SpeakerKind.GameMaster || urt === SpeakerKind.SuperGameMaster) return false;
    return (
      (this.closeUnderVip2State === 1 && svip < SHIELDED_VIP) ||
      (this.closeUnder200State === 1 && grade < SHIELDED_LEVEL)
    );
  }

  filterList(list: readonly ChatVO[]): ChatVO[] {
    return list.filter((vo) => !this.checkIsInstall(vo));
  }

  haveUnreadMsg(): number {
    return UNREAD.reduce((value, [list, bit]) => (this.hasUnread(list) ? value | bit : value), 0);
  }

  isChatHaveUnreadMsg = (): boolean => this.hasUnread("chatList");
  isLocalChatHaveUnreadMsg = (): boolean => this.hasUnread("localChatList");
  isFamilyHaveUnreadMsg = (): boolean => this.hasUnread("familyList");
  isBattleTeamHaveUnreadMsg = (): boolean => this.hasUnread("battleTeamList");

  hasUnread(list: ListName): boolean {
    return this[list].some((vo) => !vo.read && !this.checkIsInstall(vo));
  }

  markRead(lines: readonly ChatVO[]): void {
    const unread = lines.filter(({ read }) => !read);
    for (const vo of unread) vo.read = true;
    if (unread.length > 0) DispatcherManager.dispatch(GEvent.CHAT_UPDATE_READ);
  }

  /** Takes back all lines of a sender, also the private ones. */
  deleteChatInfoByUid(uid: number): void {
    const isOthers = (vo: ChatVO) => vo.uid !== uid;
    for (const name of LISTS) {
      if (name !== "martialArtList") this[name] = this[name].filter(isOthers);
    }
    this.newestChatList = this.newestChatList.filter(isOthers);
    DispatcherManager.dispatch(GEvent.DELETE_CHAT_INFO, uid);
  }

  readonly getFormatBulletinString = getFormatBulletinString;
  readonly clickShowItem = clickShowItem;
  readonly clickFamilyItem = clickFamilyItem;

  /** @param hideBtn Leaves out the buttons to befriend and to talk to the player. */
  showPlayerInfoByUid(uid: number, hideBtn = false): void {
    if (uid > 0) void App.ui.showPopupByName("PlayerInfoAlert", [ChatVO.of({ uid }), undefined, hideBtn]);
    else showTip("chat123");
  }

  /** The stars of an emoticon set; 0 while it is not owned. */
  getEmoctionGrade(sonType: number): number {
    return this.espInfo[sonType] ?? 0;
  }

  private allLists(): ChatVO[][] {
    return LISTS.map((name) => this[name]);
  }
}

const LISTS = [...new Set<ListName>([...Array.from(channels.values(), ({ list }) => list), "secretNewsList"])];

/** The call of the guild to a fight comes with its link and colour in a form that no filter of texts touches. */
function decodeInvitation(text: string): string {
  const isEncoded = text.includes("a%href") && text.includes("font%color");
  return isEncoded ? StringUtil.replaceStrToHtmlLabel(text.replaceAll("%", " ")) : text;
}

function belongsOnStrip({ op, urt, text, item }: ChatVO): boolean {
  if (op === 0) return false;
  if (App.playerVo.chapter < NEWCOMERS_END && urt === SpeakerKind.Player) return false;
  if (usable(text) && op !== ChatType.CHANNEL_1) return !item?.mt && item?.jt !== STRIP_ONLY_BARE;
  return STRIP_SHOWS.has(item?.jt ?? 0);
}
