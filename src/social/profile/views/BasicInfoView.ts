/*
 * Shows who a player is on the profile's first page and offers to block, befriend or talk to them.
 * PlayerInfoAlert hands over a ShownProfile through preData, which is kept and drawn in three
 * steps: card, sections, buttons. The sections come from the built-in list and the registry,
 * merged by order. The buttons also depend on the blacklist and the friend list, so changes to
 * these redraw them without rebuilding the rest.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, escapeMarkup, type PartsOf, tiles } from "@/engine";
import { CARD_TYPES } from "@/shop/cards/protocol";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { panel, sectionHeading, spacing } from "@/widgets/theme";
import { ChatMsgProxy } from "../../chat/ChatMsgProxy";
import { MedalKind } from "../../chat/chatArt";
import { stageName } from "../../chat/senderName";
import { befriend } from "../../friends/friendOptions";
import { isPrivateChatOpen, openPrivateChat } from "../../friends/openPrivateChat";
import { builtSections } from "../builtSections";
import type { OtherPlayerInfo } from "../OtherPlayerVo";
import { profileSections } from "../profileSections";
import type { ProfilePage, ShownProfile } from "../profileTabs";
import { basicInfoSkin } from "./BasicInfoView.skin";

const NOTHING = "--";

/** Who the player is, what they wear and have grown, and what can be done with them. */
export class BasicInfoView extends BaseUI<PartsOf<typeof basicInfoSkin>> implements ProfilePage {
  private profile: ShownProfile | undefined;
  /** A double tap must not block somebody and let him go again. */
  private readonly blockGuard = new TapGuard();

  constructor() {
    super("BasicInfoView", basicInfoSkin);
  }

  preData(profile: ShownProfile): void {
    this.profile = profile;
    const info = profile.info.basicInfo;
    this.showCard(info);
    this.showSections(info);
    this.showButtons();
  }

  protected override initEvent(): void {
    const { blackBtn, addBtn, chatBtn } = this.parts;
    this.onTap(blackBtn, () => this.blockGuard.accept() && this.toggleBlock());
    this.onTap(addBtn, () => befriend(this.uid));
    this.onTap(chatBtn, () => this.openChat());
    this.refreshOn([GEvent.CHAT_FILTER_CHANGE, GEvent.FRIEND_LIST], this.showButtons);
  }

  private get uid(): number {
    return this.profile?.vo.uid ?? 0;
  }

  private showCard(info: Partial<OtherPlayerInfo>): void {
    const { head, nameTxt, turnTxt, marks, medals, powerView, godForce, teamTxt, familyTxt } = this.parts;
    // The info is partial, so missing fields get defaults and don't leave the last player's values
    // in the card.
    const { name = "", relife = 0, grade = 0, privileges = [], mhonor = {}, cap = 0, god_force, tn, familyn } = info;
    head.player = info;
    // richText reads markup, so the name is escaped to show as it was written.
    nameTxt.richText = escapeMarkup(name);
    // The grade shows when stageName gives an empty text.
    turnTxt.text = stageName(relife) || Language.getString("public105", grade);
    for (const [index, type] of CARD_TYPES.entries()) {
      marks[index]?.set({ filters: privileges.includes(type) ? [] : [UIFilter.getDarkFilter()] });
    }
    for (const [index, kind] of Object.values(MedalKind).entries()) medals[index]?.setData(kind, mhonor[kind]);
    powerView.update(cap);
    godForce.value = god_force;
    // With || an empty name gives the dashes too, which a default in the destructuring would not
    // do.
    teamTxt.richText = Language.getString("bt45", escapeMarkup(tn || NOTHING));
    familyTxt.richText = Language.getString("chat60", escapeMarkup(familyn || NOTHING));
  }

  private showSections(info: Partial<OtherPlayerInfo>): void {
    const { sections } = this.parts;
    // Without this, a second preData would add its sections below the old ones.
    sections.disposeChildren();
    // Spreading both sources into a new array leaves builtSections as it is. With equal orders the
    // built-in section comes first, as the sort is stable.
    const ordered = [...builtSections, ...profileSections.values()].sort((a, b) => a.order - b.order);
    for (const { title, columns, cells } of ordered) {
      const shown = cells(info);
      if (shown.length === 0) continue;
      const grid = tiles({ columns, gap: spacing.sm, lineGap: spacing.sm, justify: "center" }, ...shown);
      sections.addChild(panel(sectionHeading(title), column(grid)));
    }
  }

  private showButtons(): void {
    // An event may call this before the first preData has given a profile.
    if (!this.profile) return;
    const { uid } = this;
    const { buttons, blackBtn, addBtn, chatBtn } = this.parts;
    const isOther = uid !== App.playerVo.uid;
    const isBlocked = uid in App.chat.blacklist;
    const isFriend = App.friend.checkIsFriend(uid);
    // hideBtn takes away the add and chat buttons; blocking stays possible. On the viewer's own
    // profile the whole row is hidden.
    const offers = isOther && !this.profile.hideBtn;
    buttons.visible = isOther;
    blackBtn.set({ label: Language.getString(isBlocked ? "chat28" : "chat_block") });
    addBtn.visible = offers && !isFriend && !isBlocked && !App.friend.isMaxFriendCount();
    // A game master may talk to anybody.
    chatBtn.visible = offers && isPrivateChatOpen() && (isFriend || Boolean(App.playerVo.urt));
  }

  private toggleBlock(): void {
    if (this.uid in App.chat.blacklist) ChatMsgProxy.sendRemoveBlackList(this.uid);
    else ChatMsgProxy.sendAddBlackList(this.uid);
  }

  private openChat(): void {
    const { name = "", sex = 0, head = 0, hfrm = 0 } = this.profile?.info.basicInfo ?? {};
    // The profile closes only if openPrivateChat returns something truthy; otherwise it stays
    // open.
    if (openPrivateChat({ uid: this.uid, name, sex, head, hfrm })) DispatcherManager.dispatch(GEvent.POP_CLOSE);
  }
}
