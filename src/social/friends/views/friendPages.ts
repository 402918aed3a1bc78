/*
 * Supplies the pages of the friends window, each a PeopleView with its own row class and text for
 * an empty list. They work alike: initData subscribes to events, and updateView reads the current
 * lists and hands people and a caption to show. Pages that need a list from elsewhere send a
 * request and are drawn when an event reports it. The button actions are plain functions that read
 * App.friend at the moment of the tap.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import type { PersonCard } from "../../people/PersonCard";
import { FriendMsgProxy } from "../FriendMsgProxy";
import { byPresence } from "../order";
import { type FriendEntry, FriendList, type GiftReceived } from "../protocol";
import { AttentionItem } from "./AttentionItem";
import { BlackListItem } from "./BlackListItem";
import { FriendListItem } from "./FriendListItem";
import { GiftReceivedItem } from "./GiftReceivedItem";
import { PeopleView } from "./PeopleView";
import { ReconmandFriendItem } from "./ReconmandFriendItem";

export class FriendListView extends PeopleView<FriendEntry> {
  constructor() {
    super("FriendListView", { renderer: FriendListItem, emptyTip: "friend_none" });
  }

  /**
   * Asks for newer online states, apart from the drawing, which uses what App.friend already
   * holds.
   */
  pageShown(): void {
    FriendMsgProxy.refreshOnline();
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FRIEND_LIST, GEvent.FRIEND_SENDGIFT_COUNT], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { friendListInfo, friendMaxCount, giftsLeft } = App.friend;
    const friends = byPresence(friendListInfo.friendlist);
    this.show(friends, Language.getString("friend_count", friends.length, friendMaxCount, giftsLeft));
  }
}

export class RecommendedView extends PeopleView<PersonCard> {
  constructor() {
    const actions = { friend_change: askForOthers };
    super("RecommendedView", { renderer: ReconmandFriendItem, emptyTip: "friend_nobody", actions });
  }

  protected override initData(): void {
    // Subscribed before the request is made. Unlike the other pages, this one draws nothing until
    // one of these events arrives.
    this.refreshOn([GEvent.RECOMANDFRIENDLIST, GEvent.CHAT_FILTER_CHANGE], this.updateView);
    askForOthers();
  }

  private updateView(): void {
    // The blacklist is keyed by uid. Blocked people are left out when drawing, so a change of the
    // filter removes them without a new request.
    const people = App.friend.friendListInfo.recomandlist.filter(({ uid }) => !(uid in App.chat.blacklist));
    this.show(people, Language.getString("friend_recommended"));
  }
}

function askForOthers(): void {
  // Goes before the request, so that the rows already there are set to slide again when the new
  // people come.
  DispatcherManager.dispatch(GEvent.SET_TWEEN_FIRST, FriendList.Recommended);
  FriendMsgProxy.reqFriendInfo(FriendList.Recommended);
}

/** Those who have the player on their lists. */
export class AttentionView extends PeopleView<PersonCard> {
  constructor() {
    // The order matters: updateView takes the buttons by position, and the last one gets the
    // primary look.
    const actions = { friend13: ignoreAll, friend9: addAll };
    super("AttentionView", { renderer: AttentionItem, emptyTip: "friend29", actions });
  }

  protected override initData(): void {
    FriendMsgProxy.reqFriendInfo(FriendList.Attention);
    this.refreshOn([GEvent.FRIEND_ATTENTIONLIST, GEvent.FRIEND_LIST], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { attentionlist } = App.friend;
    const { buttons } = this.parts;
    const [ignoreBtn, addBtn] = buttons;
    // A disabled button still reports a refused tap, which PeopleView passes to the same action.
    // That is why ignoreAll and addAll deal with an empty list themselves.
    for (const button of buttons) button.enabled = attentionlist.length > 0;
    // The dots point to the useful choice: adding if all of them fit, ignoring if the friend list
    // is full.
    if (addBtn) showRedPoint(addBtn, attentionlist.length > 0 && hasRoomForAll());
    if (ignoreBtn) showRedPoint(ignoreBtn, attentionlist.length > 0 && App.friend.isMaxFriendCount());
    this.show(byPresence(attentionlist), attentionlist.length > 0 ? Language.getString("friend12") : "");
  }
}

function hasRoomForAll(): boolean {
  const { attentionlist, friendListInfo, friendMaxCount } = App.friend;
  // With room for 50 and 48 friends, 2 more fit exactly, but 3 do not.
  return friendListInfo.friendlist.length + attentionlist.length <= friendMaxCount;
}

function addAll(): void {
  const { attentionlist } = App.friend;
  // It is all or nothing: if the whole list does not fit, nobody is added and a tip is shown.
  if (!hasRoomForAll()) showTip("friend18");
  else if (attentionlist.length === 0) showTip("friend29");
  else FriendMsgProxy.addAttentionFriendOneKey(byPresence(attentionlist).map(({ uid }) => uid));
}

function ignoreAll(): void {
  if (App.friend.attentionlist.length > 0) FriendMsgProxy.clearAttentionFriendOneKey();
  else showTip("friend25");
}

export class BlackListView extends PeopleView<PersonCard> {
  constructor() {
    super("BlackListView", { renderer: BlackListItem, emptyTip: "friend41" });
  }

  protected override initData(): void {
    // A change of the filter only asks for the list again; the drawing waits for FRIEND_BLACKLIST.
    this.refreshOn([GEvent.CHAT_FILTER_CHANGE], askForBlacklist);
    this.refreshOn([GEvent.FRIEND_BLACKLIST], this.updateView);
    askForBlacklist();
    this.updateView();
  }

  private updateView(): void {
    this.show(App.friend.blacklist, Language.getString("friend19"));
  }
}

const askForBlacklist = () => FriendMsgProxy.reqFriendInfo(FriendList.Blacklist);

/** The gifts that others have sent. */
export class GiftsReceivedView extends PeopleView<GiftReceived> {
  constructor() {
    super("GiftsReceivedView", { renderer: GiftReceivedItem, emptyTip: "friend_no_gifts" });
  }

  protected override initData(): void {
    // No request is made here: the page shows the gifts App.friend holds. The send count matters
    // for the caption, which tells how many gifts are left.
    this.refreshOn([GEvent.FRIEND_GIFTS, GEvent.FRIEND_SENDGIFT_COUNT], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.show(App.friend.gifts, Language.getString("friend_gifts_left", App.friend.giftsLeft));
  }
}
