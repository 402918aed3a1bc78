/*
 * Shows a pop-up whose title, emblem and text line are picked by the number given to preData. The
 * skin builds the parts once, together with a timeline that fades the emblem in; preData then
 * fills those parts and may start the fade. The frame disposes of itself on the event for leaving
 * the scene.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, group, type PartsOf, skin, timeline, track } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { bodyText, insetPanel } from "@/widgets/theme";
import { GodForceEffect, GodForceTipType, godForceArt } from "../godForceArt";

const tipsSkin = skin("GodForceTips", () => {
  // A centred group of zero size is an anchor point. It comes before bgImg in the parent, so an
  // effect put into it is drawn behind the emblem.
  const effGroup = group({ ...CENTER, width: 0, height: 0 });
  const bgImg = iconView({ ...CENTER, width: 110, height: 110 });
  const descLab = bodyText({ textAlign: "center" });
  const frameGroup = popGroup(undefined, group({ height: 130 }, effGroup, bgImg), insetPanel(descLab));
  const show_mc = timeline(track(bgImg, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, 400)));
  return { root: frameGroup, parts: { frameGroup, effGroup, bgImg, descLab, show_mc } };
});

/** A boss's weakness, or how the player's god force compares with what it demands. */
export class GodForceTips extends BasePopFrame<PartsOf<typeof tipsSkin>> {
  constructor() {
    super("GodForceTips", tipsSkin);
  }

  override preData(type: number, comparison = ""): void {
    const { effGroup, bgImg, descLab, show_mc } = this.parts;
    this.title = Language.getString(`foible_title${type}`);
    bgImg.source = godForceArt.tipEmblem(type);
    // Types below Reached have a fixed text under their own number, so type 2 would read foible2.
    // From Reached on, the caller's comparison is shown, and the line stays blank if none was
    // passed.
    descLab.richText = type < GodForceTipType.Reached ? Language.getString(`foible${type}`) : comparison;
    if (type === GodForceTipType.Reached) {
      effGroup.addChild(App.uiEffFactory.getMovieEffect()).play(GodForceEffect.Badge);
    }
    // The setting governs the emblem's fade alone; the title, the text and the badge effect do not
    // wait for it.
    if (App.gamesetting.tweenPlay) show_mc.play();
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
  }
}
