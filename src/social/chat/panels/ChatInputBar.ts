import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { QVEvent } from "@/core/events/QVEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { TipsManager } from "@/widgets/items/TipsManager";
import { emoticonCode, nobleGradeOf } from "../emoticonCodes";
import { canSendEmoticon, canUnlock, emoticonDot, unlock } from "../emoticons";
import type { ChatPage } from "../pages/ChatPage";
import { redBagCardsSlot } from "../redBagCards";
import { takesHorn } from "../rules";
import { chatInputSkin } from "./ChatInputBar.skin";

/** The line in which the player types, with the emoticons and the settings that open above it. */
export class ChatInputBar extends BaseUI<PartsOf<typeof chatInputSkin>> {
  /** @param page Gives the page that shows, which sends the lines. */
  constructor(private readonly page: () => ChatPage | undefined) {
    super("ChatInputBar", chatInputSkin);
  }

  protected override initEvent(): void {
    const { redBagBtn, emoticonBtn, settingBtn, emoticonPanel, settingPanel, input, sendBtn } = this.parts;
    this.onTap(emoticonBtn, () => this.open(emoticonPanel.visible ? undefined : emoticonPanel));
    this.onTap(settingBtn, () => this.open(settingPanel.visible ? undefined : settingPanel));
    const redBags = redBagCardsSlot.get();
    redBagBtn.visible = redBags !== undefined && App.platform.isOpenChange;
    this.onTap(redBagBtn, () => redBags?.openScreen());
    if (redBags) bindRedPoint(redBagBtn, redBags.canGrab, [...redBags.events, QVEvent.HEARTBEAT]);
    bindRedPoint(emoticonBtn, emoticonDot.check, emoticonDot.events);
    this.onTap(sendBtn, this.__sendClickHandler);
    this.addEnginEvent(input, "submit", this.__sendClickHandler);
    this.addEnginEvent(emoticonPanel, "emoticonChosen", this.sendEmoticon);
    this.refreshOn([QVEvent.HEARTBEAT], this.invite);
    this.invite();
  }

  /** Says in the empty line whether the player can speak on the page that shows, and what that costs. */
  invite(): void {
    const { input } = this.parts;
    const page = this.page();
    const isPaid = page !== undefined && takesHorn(page.channel, App.chat.freeLines);
    const invitation =
      page?.refusal() ?? Language.getString(isPaid ? "chat_input_horn" : (page?.invitation ?? "chat_input"));
    if (input.placeholder !== invitation) input.placeholder = invitation;
  }

  /** Closes what is open above the line, or opens one of the panels. */
  open(panel?: BaseUI<object>): void {
    for (const each of [this.parts.emoticonPanel, this.parts.settingPanel]) each.visible = each === panel;
    if (panel === this.parts.emoticonPanel) this.parts.emoticonPanel.playTween();
  }

  private __sendClickHandler(): void {
    const { input } = this.parts;
    const page = this.openPage();
    if (!page || !App.chat.gate.checkLine(input.text, page.channel)) return;
    page.send(input.text.trim());
    input.text = "";
  }

  private sendEmoticon(emoticon: UpgradeTemp): void {
    const grade = nobleGradeOf(emoticon);
    if (App.vip.svipGrade < grade) {
      showTip("public082", StringUtil.getVipStr(grade));
      return;
    }
    if (canUnlock(emoticon)) {
      unlock(emoticon);
      return;
    }
    if (!canSendEmoticon(emoticon)) {
      TipsManager.instance.show(new GoodsInfo(Number.parseInt(emoticon.cost ?? "0", 10)));
      return;
    }
    const page = this.openPage();
    if (!page || !App.chat.gate.checkEmoticon(page.channel)) return;
    page.send(emoticonCode(emoticon.sonType));
    this.open();
  }

  /** The page that shows, if the player can speak there. Or else he is told why not, and keeps what is typed. */
  private openPage(): ChatPage | undefined {
    const page = this.page();
    const refusal = page?.refusal();
    if (refusal === undefined) return page;
    msgTip(refusal);
    return undefined;
  }
}
