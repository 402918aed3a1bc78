/*
 * Shows an answer as open or locked, and gives it when tapped. A given answer is noted in the
 * shared `cacheIdList`, sent, and announced by PLODIALOGUE_FAKE, on which BaseChatView shows it as
 * said without waiting for a reply.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { type PartsOf, type Skin, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { arrowRight, bodyText, lock, ONE_LINE, rowPlate, warningText } from "@/widgets/theme";
import { GodsPlaneMsgProxy } from "../../godsPlane/GodsPlaneMsgProxy";
import { DialogueOp } from "../../godsPlane/protocol";
import { PlotdialogueTempCate } from "../PlotdialogueTempCate";
import type { PlotLine } from "../protocol";

const answerSkin = skin("AthenaChatSelItem", () => {
  const contentTxt = bodyText({ flex: 1 });
  const sendImg = arrowRight();
  const gradeTxt = warningText(ONE_LINE);
  const lockImg = lock({ width: 24, height: 24 });
  const root = rowPlate({ padding: [6, 14] }, contentTxt, sendImg, gradeTxt, lockImg);
  return { root, parts: { contentTxt, sendImg, gradeTxt, lockImg } };
});

/** An answer on offer, or how fond she has to be to hear it. One of each group can be given. */
export class AthenaChatSelItem extends BaseItemRenderer<PlotLine, PartsOf<typeof answerSkin>> {
  constructor(look: Skin<PartsOf<typeof answerSkin>> = answerSkin) {
    super(look);
  }

  protected override initEvent(): void {
    this.onTap(this, this.answer);
    this.refreshOn([GEvent.ATHENAFAVORINFO]);
  }

  protected override dataChanged({ id, content, conditionValue = 0 }: PlotLine): void {
    const { contentTxt, sendImg, gradeTxt, lockImg } = this.parts;
    const isOpen = App.plotdialogue.checkcurChatCond(id);
    contentTxt.richText = content ?? "";
    gradeTxt.text = isOpen ? "" : Language.getString("athena_27", conditionValue);
    sendImg.visible = isOpen;
    gradeTxt.visible = lockImg.visible = !isOpen;
    this.alpha = isOpen ? 1 : 0.6;
  }

  private answer(): void {
    const { data } = this;
    const { plotdialogue } = App;
    // A locked row still takes taps, so the condition is asked again here.
    if (!data || !plotdialogue.checkcurChatCond(data.id)) return;
    const group = PlotdialogueTempCate.instance.getTempListByTypeAndGroup(data.type, data.group);
    // The whole group is looked through, not just this answer: once 11 of the group 11 and 12 is
    // given, a tap on 12 does nothing.
    if (group.some(({ id }) => plotdialogue.checkRepeat(id))) return;
    App.sound.playEff(SoundIds.click_2);
    // Noted before the event goes out, as BaseChatView's `answered` relies on it and doesn't add
    // the id itself.
    plotdialogue.cacheIdList.push(data.id);
    GodsPlaneMsgProxy.sendDialogueInfo(DialogueOp.Say, data.type, data.id);
    DispatcherManager.dispatch(GEvent.PLODIALOGUE_FAKE, data.id);
  }
}
