/*
 * Shows one system of the hub as a banner that opens it on a tap. What depends only on the place
 * or the entry, such as the art and the name, is set once in `initView`. What can change, such as
 * the lock, the motto and the stars, is set in `initData`, which also serves as the handler of the
 * refresh events.
 */
import { RankTypeTog } from "@/activity/races/views/RankTypeTog";
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SoundIds } from "@/core/sound/SoundIds";
import { GATE_EVENTS, isopen, whyClosed } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { EffectData } from "@/widgets/effects/EffectData";
import type { TrumpPlace } from "../protocol";
import { trumpArt } from "../trumpArt";
import type { TrumpEntry } from "../trumpEntries";
import { trumpEntrySkin } from "./TrumpEntryView.skin";

/** One system in the hub, with the player's stars in it, or with what it waits for. */
export class TrumpEntryView extends BaseUI<PartsOf<typeof trumpEntrySkin>> {
  constructor(
    private readonly place: TrumpPlace,
    private readonly entry: TrumpEntry,
  ) {
    super("TrumpEntryView", trumpEntrySkin);
    // For the place `ride` this gives `rideEntry`.
    this.name = `${place}Entry`;
  }

  protected override initView(): void {
    const { parts, place } = this;
    const { races } = this.entry;
    parts.sceneImg.source = trumpArt.scene(place);
    parts.emblemImg.source = trumpArt.emblem(place);
    parts.nameLab.text = Language.getString(`trump_place_${place}`);
    // The toggle is added to the view itself, not to `artGroup`, so the dark filter of a closed
    // system does not reach it.
    if (races) this.addChild(new RankTypeTog(races).set({ left: 12, top: 8 }));
    parts.effectGroup.addChild(App.uiEffFactory.getMovieEffect()).play(EffectData.ty_lizi);
  }

  protected override initEvent(): void {
    const { redDot } = this.entry;
    this.onTap(this, () => this.entry.open());
    actAsButton(this, { sound: SoundIds.click_3 });
    // The gate events are needed beside those of the dot: without them a banner could stay dark
    // after its system has opened.
    this.refreshOn([...GATE_EVENTS, ...redDot.events], this.initData);
    bindRedPoint(this.parts.redPointImg, redDot.check, redDot.events);
  }

  protected override initData(): void {
    const { parts, entry, place } = this;
    const isOpen = isopen(entry.switchId, false);
    parts.descLab.richText = isOpen ? Language.getString(`trump_motto_${place}`) : whyClosed(entry.switchId);
    // The empty list matters, as it takes the filter off again when the system opens.
    parts.artGroup.filters = isOpen ? [] : [UIFilter.getDarkFilter()];
    parts.starLab.text = String(entry.stars());
    parts.starGroup.visible = isOpen;
    parts.lockImg.visible = !isOpen;
  }
}
