/*
 * Plays a scripted chat in a popup, below a picture that can carry a speech bubble. Loading the
 * module registers how the lines and answers of this plot look. preData then takes the picture and
 * bubble text from the plot preview and gives the chat view its plot type. When the dialogue
 * reports its end, the popup runs its own close handler.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { COVER, column, group, image, type PartsOf, skin } from "@/engine";
import { plotStyles } from "@/pve/plotDialogue/plotStyles";
import { PlotType } from "@/pve/plotDialogue/protocol";
import { AthenaChatItem } from "@/pve/plotDialogue/views/AthenaChatItem";
import { AthenaChatSelItem } from "@/pve/plotDialogue/views/AthenaChatSelItem";
import { BaseChatView } from "@/pve/plotDialogue/views/BaseChatView";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, colors, glassPanel, spacing } from "@/widgets/theme";

class BTeamOpenPreItem extends AthenaChatItem {
  protected override readonly chatItemInfo = { timeColor: colors.textGold, endShowTxtEff: true };
}
/**
 * Adds nothing to its base, but gives this plot an answer class of its own to register.
 */
class BattleTeamOpenSelItem extends AthenaChatSelItem {}

// Runs while the module loads, before a popup can be built, so the styles are in place by the time
// the chat gets its data.
plotStyles.register(PlotType.WarBand, {
  line: BTeamOpenPreItem,
  answer: BattleTeamOpenSelItem,
  answersY: 373,
  chat: { y: 45, height: 340 },
  hideTip: true,
});

const popSkin = skin("BTeamOpenPrePop", () => {
  const bgImg = image(COVER);
  const popTxt = bodyText({ textAlign: "center" });
  // Hidden at first, so that no empty bubble shows before preData has found a text.
  const bubble = glassPanel({ left: 16, right: 16, bottom: 16, visible: false }, popTxt);
  const chatView = new BaseChatView().set({ height: 520 });
  const frameGroup = popGroup(
    "band_story",
    { width: 520 },
    column({ gap: spacing.sm }, group({ height: 170 }, bgImg, bubble), chatView),
  );
  return { root: frameGroup, parts: { frameGroup, bgImg, popTxt, bubble, chatView } };
});

/** An old captain tells what war bands are about. His gift ends the talk. */
export class BTeamOpenPrePop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("BTeamOpenPrePop", popSkin);
  }

  override preData(functionType: number): void {
    const { bgImg, popTxt, bubble, chatView } = this.parts;
    // There may be no preview for the type. Then the picture is cleared, the text is emptied and
    // the bubble stays hidden, while the chat is still set up.
    const preview = App.plotEnter.getPlotDataByType(functionType);
    bgImg.source = preview?.bgImg ?? null;
    popTxt.richText = preview?.popTxt ?? "";
    bubble.visible = Boolean(preview?.popTxt);
    // Translates the function type into a plot type. A type without an entry falls back to the war
    // band plot, the one styled above.
    chatView.setData(App.plotdialogue.openPlotTypeDir[functionType] ?? PlotType.WarBand);
    this.addGevent(GEvent.DIALOGUE_RECIEVE_END, this.__closeBtnHandler);
  }
}
