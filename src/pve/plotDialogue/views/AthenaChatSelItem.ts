import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import { type PartsOf, type Skin, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { arrowRight, bodyText, lock, rowPlate } from "@/widgets/theme";
import { GodsPlaneMsgProxy } from "../../godsPlane/GodsPlaneMsgProxy";
import { DialogueOp } from "../../godsPlane/protocol";
import { PlotdialogueTempCate } from "../PlotdialogueTempCate";
import type { PlotLine } from "../protocol";

const answerSkin = skin("AthenaChatSelItem", () => {
  const contentTxt = bodyText({ flex: 1 });
  const sendImg = arrowRight();
  const lockImg = lock({ width: 24, height: 24 });
  const root = rowPlate({ padding: [6, 14] }, contentTxt, sendImg, lockImg);
  return { root, parts: { contentTxt, sendImg, lockImg } };
});

/** An answer on offer. One of each group can be given. */
export class AthenaChatSelItem extends BaseItemRenderer<PlotLine, PartsOf<typeof answerSkin>> {
  constructor(look: Skin<PartsOf<typeof answerSkin>> = answerSkin) {
    super(look);
  }

  protected override initEvent(): void {
    this.onTap(this, this.answer);
    this.refreshOn([GEvent.ATHENAFAVORINFO]);
  }

  protected override dataChanged({ id, content }: PlotLine): void {
    const isOpen = App.plotdialogue.checkcurChatCond(id);
    this.parts.contentTxt.richText = content ?? "";
    this.parts.sendImg.visible = isOpen;
    this.parts.lockImg.visible = !isOpen;
    this.alpha = isOpen ? 1 : 0.6;
  }

  private answer(): void {
    const { data } = this;
    const { plotdialogue } = App;
    if (!data || !plotdialogue.checkcurChatCond(data.id)) return;
    const group = PlotdialogueTempCate.instance.getTempListByTypeAndGroup(data.type, data.group);
    if (group.some(({ id }) => plotdialogue.checkRepeat(id))) return;
    App.sound.playEff(SoundIds.click_2);
    plotdialogue.cacheIdList.push(data.id);
    GodsPlaneMsgProxy.sendDialogueInfo(DialogueOp.Say, data.type, data.id);
    DispatcherManager.dispatch(GEvent.PLODIALOGUE_FAKE, data.id);
  }
}
