import "./friendEvents";
import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { ChatType } from "../chat/ChatType";
import { ChatVO } from "../chat/ChatVO";
import type { PersonCard } from "../people/PersonCard";
import { type Spouse, spouse } from "./order";
import type { FriendEntry, GiftReceived, PowerShares, PrivateLine, WindowRecord } from "./protocol";
import { FRIENDS_MOST, GIFTS_A_DAY, LINES_MOST } from "./rules";

/** The conversation with one partner. */
export interface FriendWindow extends Omit<WindowRecord, "cvo"> {
  cvo: ChatVO;
}

/** Friends, those who may become some, and the private chat (`App.friend`). */
export class FriendManager {
  readonly friendMaxCount = FRIENDS_MOST;
  readonly sendGiftMaxCount = GIFTS_A_DAY;
  readonly MAX_CHAT_NUM = LINES_MOST;

  readonly friendListInfo: { friendlist: FriendEntry[]; recomandlist: PersonCard[] } = {
    friendlist: [],
    recomandlist: [],
  };
  attentionlist: PersonCard[] = [];
  blacklist: PersonCard[] = [];
  gifts: GiftReceived[] = [];
  capCompareInfo: Record<number, PowerShares> = {};

  /** When the friends were last asked for, on the frame clock. */
  lastReqOnlineTime = Number.NEGATIVE_INFINITY;

  /** The open and the closed windows, by partner. */
  friendChatInfo: Record<number, FriendWindow> = {};
  /** The partner whose window the private tab selects when it next builds; 0 for none. */
  jumpChatUid = 0;
  /** The partner to whom a typed line goes; 0 while no window shows. */
  curChatUid = 0;
  private lines: Record<number, ChatVO[]> = {};

  static get instance(): FriendManager {
    return singleton(FriendManager);
  }

  getFriend(uid: number): FriendEntry | undefined {
    return this.friendListInfo.friendlist.find((friend) => friend.uid === uid);
  }

  checkIsFriend(uid: number): boolean {
    return this.getFriend(uid) !== undefined;
  }

  isMaxFriendCount(): boolean {
    return this.friendListInfo.friendlist.length >= this.friendMaxCount;
  }

  /** The gifts that may still be sent today. */
  get giftsLeft(): number {
    return Math.max(0, this.sendGiftMaxCount - App.playerVo.fgc);
  }

  dropRecommended(uid: number): void {
    const { friendListInfo } = this;
    friendListInfo.recomandlist = friendListInfo.recomandlist.filter((person) => person.uid !== uid);
  }

  /** A window without a partner's card. Whoever keeps it puts it into `friendChatInfo`. */
  createOneWindow(uid: number): FriendWindow {
    return { uid, read: 1, close: 0, t: App.clock.serverTime, cvo: ChatVO.of({ uid }) };
  }

  storeWindow({ cvo, ...window }: WindowRecord): void {
    this.friendChatInfo[window.uid] = { ...window, cvo: ChatVO.of(cvo) };
  }

  storeWindows(windows: readonly (WindowRecord & { lines: readonly PrivateLine[] })[]): void {
    this.friendChatInfo = {};
    this.lines = {};
    for (const { lines, ...window } of windows) {
      this.storeWindow(window);
      this.lines[window.uid] = lines.map((line) => this.lineOf(window.uid, line));
    }
  }

  addLine(partner: number, line: PrivateLine): ChatVO {
    const vo = this.lineOf(partner, line);
    this.lines[partner] = [...this.linesWith(partner), vo].slice(-this.MAX_CHAT_NUM);
    return vo;
  }

  /** The lines of a window, oldest first. What spouses call to each other has no page but this. */
  getChatListByUid(uid: number): readonly ChatVO[] {
    const calls = uid === spouse()?.uid ? App.chat.filterList(App.chat.marryList) : [];
    return [...this.linesWith(uid), ...calls].sort((a, b) => a.rtime - b.rtime);
  }

  /** The windows that the player sees. */
  get openWindows(): FriendWindow[] {
    return Object.values(this.friendChatInfo).filter(({ uid, close }) => !close && !App.chat.blacklist[uid]);
  }

  /** The spouse, if the player has not read a call of theirs. */
  get callingSpouse(): Spouse | undefined {
    return App.chat.hasUnread("marryList") ? spouse() : undefined;
  }

  isHaveUnreadMsg(): boolean {
    return this.callingSpouse !== undefined || this.openWindows.some(({ read }) => !read);
  }

  /** Takes back the private lines of a sender. */
  deleteChatInfoByUid(uid: number): void {
    this.lines[uid] = this.linesWith(uid).filter((line) => line.uid !== uid);
  }

  private linesWith(partner: number): readonly ChatVO[] {
    return this.lines[partner] ?? [];
  }

  private lineOf(partner: number, { uid, text, rtime }: PrivateLine): ChatVO {
    const { cvo, own } = this.friendChatInfo[partner] ?? {};
    const sender = uid === partner ? cvo : { ...own, ...ownLook() };
    return ChatVO.of({ ...sender, op: ChatType.CHANNEL_16, uid, text, rtime, typed: true, read: true });
  }
}

/** What the player may have changed since the server last described him. */
function ownLook(): Partial<ChatVO> {
  const { name, sex, currentHead, currentFrame, vip, svip, grade, relife, apid } = App.playerVo;
  return { name, sex, head: currentHead, hfrm: currentFrame, vip, svip, grade, relife, apid };
}
