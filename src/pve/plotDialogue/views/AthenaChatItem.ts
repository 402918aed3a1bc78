/*
 * Draws one said line as a message, on the player's side or the character's. A line drawn before
 * stands there at once, while a new one fades in, and a character's text is then typed out on the
 * ticks that BaseChatView sends. However a new line of the character's is shown, it leads to
 * ATHENACHAT_ENDONE, and the chat goes on only after that. A line with a reward also ends the day
 * and can be tapped to claim.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { ClockManager } from "@/core/time/ClockManager";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { column, Ease, group, type PartsOf, row, type Skin, skin, spacer, Tween } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, DOT_CORNER, glassPanel, insetPanel, redDot, spacing, stamp } from "@/widgets/theme";
import { GodsPlaneMsgProxy } from "../../godsPlane/GodsPlaneMsgProxy";
import { DialogueOp } from "../../godsPlane/protocol";
import { PlotdialogueTempCate } from "../PlotdialogueTempCate";
import { getAthenaEmojiIcon } from "../plotArt";
import type { PlotLine } from "../protocol";
import { isCharacters } from "../rules";

export const HEAD = 60;
const BUBBLE_WIDTH = 300;
const EMOJI = 72;
const APPEAR_MS = 300;
/**
 * The pause between the reward being marked as taken and the event that tells of it.
 */
const RECEIVED_MS = 500;
/** Stands for a line break in what a character writes. */
const BREAK = "@";

const itemSkin = skin("AthenaChatItem", () => {
  const timeTxt = caption({ textAlign: "center" });

  const playerHead = headView({ size: HEAD });
  const playerTxt = bodyText({ width: BUBBLE_WIDTH - 40 });
  const playerBubble = insetPanel({ width: BUBBLE_WIDTH }, playerTxt);
  const playerGroup = row({ gap: spacing.sm }, spacer(), playerBubble, playerHead);

  const roleHead = headView({ size: HEAD });
  const roleTxt = bodyText({ width: BUBBLE_WIDTH - 40 });
  const emojiImg = iconView({ width: EMOJI, height: EMOJI });
  // Takes no touches itself, so that a tap on it counts for `rewardGroup`, where the claim is
  // made.
  const rewardList = rewardStrip({ size: 66 }).set({ touchEnabled: false, touchChildren: false, width: 220 });
  const gotImg = stamp("claim_taken", "jade", { horizontalCenter: 0, verticalCenter: 0 });
  const dot = redDot(DOT_CORNER);
  const rewardGroup = group({ touchThrough: false }, rewardList, gotImg, dot);
  const roleBubble = glassPanel({ width: BUBBLE_WIDTH }, roleTxt, emojiImg, rewardGroup);
  const roleGroup = row({ gap: spacing.sm }, roleHead, roleBubble, spacer());
  return {
    root: column({ gap: spacing.xs }, timeTxt, playerGroup, roleGroup),
    parts: {
      timeTxt,
      playerHead,
      playerTxt,
      playerBubble,
      playerGroup,
      roleHead,
      roleTxt,
      emojiImg,
      rewardList,
      gotImg,
      dot,
      rewardGroup,
      roleBubble,
      roleGroup,
    },
  };
});

/** A line that has been said. The character's are typed out when they are new. */
export class AthenaChatItem extends BaseItemRenderer<number, PartsOf<typeof itemSkin>> {
  /** How it shows the lines; a subclass has its own. */
  protected readonly chatItemInfo: { timeColor?: number; endShowTxtEff: boolean } = { endShowTxtEff: true };
  /**
   * The id of the line on show, 0 before the first. Getting the same id again changes nothing, so
   * typing under way isn't disturbed.
   */
  private drawn = 0;
  /** What is still to be typed, and how much of it has been. */
  private typing: { text: string; length: number } | undefined;
  private readonly claimGuard = new TapGuard();
  /**
   * Tells a reward claimed in this row from one that was already taken when the row was drawn.
   */
  private claimSent = false;

  constructor(look: Skin<PartsOf<typeof itemSkin>> = itemSkin) {
    super(look);
  }

  protected get line(): PlotLine | undefined {
    return PlotdialogueTempCate.instance.getTempById(this.data);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.ATHENAFAVORINFO, this.updateReward);
    this.addGevent(GEvent.ATHENA_CHAT_TIME_HEART, this.typeOn);
    this.addGevent(GEvent.JUMP_ATHENACHAT, this.showAll);
    this.onTap(this.parts.rewardGroup, this.claim);
  }

  protected override dataChanged(id: number): void {
    const { line, parts } = this;
    if (!line || id === this.drawn) return;
    this.drawn = id;
    // A row that gets another line drops the unfinished text of the one before.
    this.typing = undefined;
    const isRole = isCharacters(line);
    parts.playerGroup.visible = !isRole;
    parts.roleGroup.visible = isRole;
    parts.timeTxt.set({ visible: isRole && Boolean(line.sendTime), text: line.sendTime ?? "" });
    if (this.chatItemInfo.timeColor !== undefined) parts.timeTxt.textColor = this.chatItemInfo.timeColor;
    // The question itself marks the line as drawn, so it is asked once and the answer handed on.
    const isNew = App.plotdialogue.checkIsNewChatId(id);
    if (isRole) this.drawCharacter(line, isNew);
    else this.drawPlayer(line, isNew);
  }

  private drawPlayer(line: PlotLine, isNew: boolean): void {
    const { playerHead, playerTxt, playerBubble } = this.parts;
    const { sex, currentFrame, currentHead } = App.playerVo;
    playerHead.setData(sex, currentFrame, currentHead);
    playerTxt.richText = line.content ?? "";
    if (isNew) appear(playerBubble);
  }

  private drawCharacter(line: PlotLine, isNew: boolean): void {
    const { roleHead, roleTxt, roleBubble, emojiImg, rewardGroup, rewardList } = this.parts;
    // "1,23,4" means sex 1, head 23 and frame 4. Note that `setData` takes the frame before the
    // head.
    const [sex, head, frame] = String(line.p3 ?? "")
      .split(",")
      .map(Number);
    const text = (line.content ?? "").replaceAll(BREAK, "\n");
    roleHead.setData(sex, frame, head);
    emojiImg.set({
      visible: Boolean(line.emoticonId),
      source: line.emoticonId ? getAthenaEmojiIcon(line.emoticonId) : "",
    });
    rewardGroup.visible = Boolean(line.reward);
    rewardList.goods = line.reward;
    // A reward or an emoticon takes the place of the text. The height kept for an earlier typed
    // line is given up here, before the new text is measured.
    roleTxt.set({ text, visible: !line.reward && !line.emoticonId, minHeight: 0 });
    // Lines drawn before need their mark too, so this stands ahead of the return.
    this.updateReward();
    if (!isNew) return;
    appear(roleBubble);
    if (line.reward) this.endDay(line);
    else if (line.emoticonId || !this.chatItemInfo.endShowTxtEff) this.end();
    else {
      // The bubble has its full size from the start.
      roleTxt.set({ minHeight: roleTxt.height, text: "" });
      // An empty text comes this way as well and is finished by the first tick, since length 1 is
      // already past its end.
      this.typing = { text, length: 0 };
      App.plotdialogue.curChatId = line.id;
    }
  }

  private typeOn(): void {
    if (!this.typing) return;
    const { text } = this.typing;
    // One character a tick: at BaseChatView's 100 ms, a text of 12 takes about 1.2 seconds.
    this.typing.length++;
    this.parts.roleTxt.text = text.slice(0, this.typing.length);
    if (this.typing.length >= text.length) this.finishTyping();
  }

  private showAll(): void {
    if (!this.typing) return;
    this.parts.roleTxt.text = this.typing.text;
    this.finishTyping();
  }

  private finishTyping(): void {
    // Cleared first, so that a later tick or tap finds nothing to type and the end is announced
    // once.
    this.typing = undefined;
    App.plotdialogue.curChatId = 0;
    this.end();
  }

  /** Announced a moment later, as the list is still filling its rows. */
  private end(): void {
    // The id goes along because BaseChatView goes on only for the line it said last.
    ClockManager.setTimeout(() => DispatcherManager.dispatch(GEvent.ATHENACHAT_ENDONE, this.drawn), this, 0);
  }

  private endDay({ type, id }: PlotLine): void {
    GodsPlaneMsgProxy.sendDialogueInfo(DialogueOp.EndDay, type, id);
    // Noted in the local record without waiting for a reply, because `robotReplyHandler` looks
    // there as soon as the end is announced.
    App.plotdialogue.setChatStatus(type, id);
    this.end();
  }

  private claim(): void {
    const { line } = this;
    // The guard is asked last, so a tap on a reward already taken doesn't reach it.
    if (!line || App.plotdialogue.getRewardStatus(line.id, line.type) || !this.claimGuard.accept()) return;
    this.claimSent = true;
    GodsPlaneMsgProxy.sendDialogueInfo(DialogueOp.Claim, line.type, line.id);
  }

  private updateReward(): void {
    const { line, parts } = this;
    if (!line?.reward) return;
    const isTaken = App.plotdialogue.getRewardStatus(line.id, line.type);
    parts.gotImg.visible = isTaken;
    parts.dot.visible = !isTaken;
    if (isTaken) GlobalUtils.setDarkMask(parts.rewardList);
    else GlobalUtils.deleteMask(parts.rewardList);
    // Only a claim from this row is followed by DIALOGUE_RECIEVE_END, and only once, as the mark
    // is taken back below.
    if (!isTaken || !this.claimSent) return;
    this.claimSent = false;
    ClockManager.setTimeout(() => DispatcherManager.dispatch(GEvent.DIALOGUE_RECIEVE_END), this, RECEIVED_MS);
  }
}

function appear(bubble: { alpha: number }): void {
  // Only the alpha changes, so the bubble takes up its room from the start.
  bubble.alpha = 0;
  Tween.get(bubble).to({ alpha: 1 }, APPEAR_MS, Ease.quadOut);
}
