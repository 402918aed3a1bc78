/*
 * Turns a ChatVO into one of three looks: a low notice, a red bag, or a message that may be an
 * emoticon. `dataChanged` picks the look, and the last two end in `showSender`, which fills in the
 * head, name and marks and places everything on the sender's side. A row is reused for other
 * lines, so each look must also reset what another may have left behind. Taps on the head, the
 * bubble, the stages and the links act on the line that the row holds at that moment.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { turnsOf } from "@/cultivation/turnup/rules/rebirth";
import { type DisplayObject, escapeMarkup, type PartsOf } from "@/engine";
import { CARD_TYPES } from "@/shop/cards/protocol";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { cssColor } from "@/widgets/theme";
import { ChatType, SpeakerKind } from "../ChatType";
import { ACTIVATION, type ChatVO } from "../ChatVO";
import { chatArt, gmMark } from "../chatArt";
import { getEmoticonPathStr } from "../emoticons";
import { redBagCardsSlot } from "../redBagCards";
import { badgeOf, getNameColor, getNameStroke, senderName } from "../senderName";
import { messageText } from "../text/messageText";
import { BUBBLE, chatItemSkin, FROM_SIDE, NAME_LINE, ROW, TEXT_WIDTH } from "./ChatItemView.skin";
import { ChatSmallIconTip } from "./ChatSmallIconTip";

/**
 * Catches the digits of a jump: "sk=12" gives "12".
 */
const JUMP = /sk=(\d+)/;
/** The bubbles of the player's own red bags, and of others'. */
const RED_BAG_FRAME = { own: 1001, others: 1002 } as const;

/** One line of the chat. The player's own stand on the right. */
export class ChatItemView extends BaseItemRenderer<ChatVO, PartsOf<typeof chatItemSkin>> {
  constructor() {
    super(chatItemSkin);
  }

  protected override initEvent(): void {
    const { head, text, notice, bubble, stages } = this.parts;
    this.onTap(head, ({ stageX: x, stageY: y }) => this.withLine((vo) => openSender(vo, { x, y })));
    this.onTap(bubble, () => this.withLine((vo) => vo.redBagType && redBagCardsSlot.get()?.open(vo)));
    for (const stage of stages) {
      this.onTap(stage, () => this.withLine(({ relife }) => App.ui.popup(null, ChatSmallIconTip, null, relife)));
    }
    for (const label of [text, notice]) label.on("link", (link) => this.withLine((vo) => followLink(vo, link)));
    this.refreshOn([GEvent.CHAT_FRAME_CHANGE, ...(redBagCardsSlot.get()?.events ?? [])]);
  }

  protected override dataChanged(vo: ChatVO): void {
    // The red bag type comes first: a line that carries one is drawn as a bag even if its speaker
    // kind is that of a notice.
    const isNotice = !vo.redBagType && (vo.urt === SpeakerKind.Bulletin || vo.urt === SpeakerKind.RedBagNotice);
    this.currentState = isNotice ? "notice" : "";
    this.height = isNotice ? ROW.notice : ROW.height;
    if (isNotice) this.parts.notice.richText = noticeText(vo);
    else if (vo.redBagType) this.showRedBag(vo);
    else this.showMessage(vo);
  }

  /** Hook: the line above the message. */
  protected nameLine(vo: ChatVO): string {
    return senderName(vo);
  }

  private showMessage(vo: ChatVO): void {
    const { text, emoticon, emoji, bubble } = this.parts;
    const picture = getEmoticonPathStr(vo);
    // An emoticon rules out the emoji, so the two pictures never show together.
    const sign = !picture && vo.item?.op === ACTIVATION ? vo.item.emoji : undefined;
    const hasEmoji = sign !== undefined;
    emoticon.set({ visible: Boolean(picture), source: picture });
    emoji.set({ visible: hasEmoji, source: hasEmoji ? IconManager.getUpgActiveEmoji(sign) : undefined });
    text.set({ width: hasEmoji ? TEXT_WIDTH.besideEmoji : TEXT_WIDTH.usual, richText: picture ? "" : messageText(vo) });
    // Touch is switched off again because the row may have shown a red bag before, whose bubble
    // can be tapped.
    bubble.set({ visible: !picture, touchEnabled: false });
    this.showSender(vo, vo.uid === App.playerVo.uid, vo.cfrm);
  }

  /**
   * If nothing fills the slot or the bag is gone, there is no card: bubble, emoji and text are
   * blank, while the sender is still shown, on the left. Whose bag it is comes from the card, not
   * from the uid.
   */
  private showRedBag(vo: ChatVO): void {
    const { text, emoticon, emoji, bubble } = this.parts;
    const card = redBagCardsSlot.get()?.cardOf(vo);
    emoticon.visible = false;
    bubble.set({ visible: card !== undefined, touchEnabled: true });
    emoji.visible = card !== undefined;
    emoji.source = card && (card.isOpen ? chatArt.openBag : chatArt.closedBag);
    text.set({ width: TEXT_WIDTH.besideEmoji, richText: card?.text ?? "" });
    this.showSender(vo, card?.isOwn ?? false, card?.isOwn ? RED_BAG_FRAME.own : RED_BAG_FRAME.others);
  }

  /**
   * The order of the steps matters. The marks are filled first, as their width limits the name,
   * and the name is set before the master's mark is placed behind it. The visibility of the emoji
   * must be settled by the caller, since the place of the text depends on it.
   */
  private showSender(vo: ChatVO, isOwn: boolean, frame: number): void {
    const { head, nameTxt, bubble, text, gmMark: mark, emoticon, emoji, badge, marks } = this.parts;
    const isMaster = vo.urt === SpeakerKind.GameMaster || vo.urt === SpeakerKind.SuperGameMaster;
    head.player = vo;
    head.touchEnabled = !isMaster && vo.op !== ChatType.CHANNEL_10;
    this.showMarks(vo);
    // With marks 100 wide, the name may take 280 of the 380.
    nameTxt.maxWidth = NAME_LINE - (marks.visible ? marks.width : 0);
    nameTxt.set({ richText: this.nameLine(vo), strokeColor: getNameStroke(vo.relife) });
    mark.set({ visible: isMaster, source: isMaster ? gmMark(vo.urt) : undefined });
    badge.setData(vo.redBagType ? 0 : badgeOf(vo));
    bubble.setData(frame, BUBBLE.width, BUBBLE.height);
    bubble.scaleX = isOwn ? -1 : 1;

    // The opposite side is cleared, or a reused row would be left with both a left and a right
    // constraint.
    const place = (part: DisplayObject, distance: number) =>
      part.set(isOwn ? { left: undefined, right: distance } : { left: distance, right: undefined });
    // The marks go to the far side, the reverse of what `place` does.
    marks.set(isOwn ? { left: FROM_SIDE.marks, right: undefined } : { left: undefined, right: FROM_SIDE.marks });
    place(head, FROM_SIDE.head);
    place(badge, FROM_SIDE.head);
    place(nameTxt, FROM_SIDE.name);
    place(mark, FROM_SIDE.name + nameTxt.width + 8);
    place(bubble, FROM_SIDE.bubble);
    // Beside an emoji the text starts at 122 + 342 - 282 = 182, clear of the picture, which ends
    // at 114 + 56 = 170. Its far edge stays at 464 either way.
    place(text, emoji.visible ? FROM_SIDE.text + TEXT_WIDTH.usual - TEXT_WIDTH.besideEmoji : FROM_SIDE.text);
    place(emoticon, FROM_SIDE.emoticon);
    place(emoji, FROM_SIDE.emoji);
    // Less than one and a half times the font size means a single line: at size 20, a height under
    // 30. The player's own single line leans to the right; longer text stays aligned left.
    text.textAlign = isOwn && text.textHeight < 1.5 * text.size ? "right" : "left";
  }

  /** The privileges, the rebirth and the honours of the sender, at the far end of the name's line. Red bags go without. */
  private showMarks({ relife, privileges = [], mhonorill, op, redBagType }: ChatVO): void {
    const { marks, privileges: cards, stages, medal } = this.parts;
    const { ordinary, peak } = turnsOf(relife);
    marks.visible = op !== ChatType.CHANNEL_10 && !redBagType;
    // Every image is set, shown or not, so that no card of the row's former line remains.
    for (const [index, type] of CARD_TYPES.entries()) cards[index]?.set({ visible: privileges.includes(type) });
    stages[0].count = ordinary;
    stages[1].count = peak;
    medal.setData(mhonorill.type, mhonorill.count);
  }

  /**
   * Does nothing while the row holds no line.
   */
  private withLine(action: (vo: ChatVO) => void): void {
    if (this.data) action(this.data);
  }
}

/** A bulletin names the player in place of its first "[name]". */
function noticeText(vo: ChatVO): string {
  const { text, urt } = vo;
  if (urt === SpeakerKind.RedBagNotice) return messageText(vo);
  const name = Language.getString("chat120", cssColor(getNameColor()), escapeMarkup(App.playerVo.name));
  // The replacement is a function because a "$&" in a player's name would otherwise be read as a
  // pattern. The name is escaped above, since the result is shown as markup.
  return text.replace("[fname]", "").replace("[name]", () => name);
}

function openSender(vo: ChatVO, at: { x: number; y: number }): void {
  const isOwn = vo.uid === App.playerVo.uid;
  // Robots and senders without a positive uid have no player to open, so they are sorted out
  // before the uid is used.
  if (vo.urt === SpeakerKind.Robot || vo.uid <= 0) showTip("chat123");
  // In private one talks to the player already.
  else if (isOwn || !App.chat.isTale) App.chat.showPlayerInfoByUid(vo.uid, vo.op === ChatType.CHANNEL_16);
  else DispatcherManager.dispatch(GEvent.PLAYEROPTION, at, vo);
}

function followLink(vo: ChatVO, link: string): void {
  // The match is kept as a string, so "sk=0" still counts as a jump. A link with "sk=" but no
  // digits does nothing, and one without "sk=" goes to the shown item.
  const jump = JUMP.exec(link)?.[1];
  if (jump) TaskHelp.skip(Number(jump));
  else if (!link.includes("sk=")) App.chat.clickShowItem(vo);
}
