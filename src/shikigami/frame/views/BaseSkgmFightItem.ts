import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { PLAIN_QUALITY, qualityArt } from "@/widgets/theme";
import { companionHead } from "../companionHead";
import { elementSeal } from "../shikigamiPictures";
import { fightItemSkin } from "./BaseSkgmFightItem.skin";

/** A slot, with the card that it has or could take. */
export interface SkgmFightEntry {
  temp: UpgradeTemp;
  starTemp: UpgradeTemp | undefined;
}

/** A slot in the bar of a page: its card, its level and a dot while the page has something to do for it. */
export abstract class BaseSkgmFightItem extends BaseItemRenderer<SkgmFightEntry, PartsOf<typeof fightItemSkin>> {
  /** When to check the dot again. */
  protected abstract readonly dotEvents: readonly EventName[];
  private updateRedPoint: () => void = () => {};

  constructor() {
    super(fightItemSkin);
  }

  protected abstract checkRedPoint(slot: number): boolean;

  protected override initEvent(): void {
    const check = () => this.data !== undefined && this.checkRedPoint(this.data.temp.sonType);
    this.updateRedPoint = bindRedPoint(this.parts.redPointImg, check, this.dotEvents);
  }

  protected override dataChanged(entry: SkgmFightEntry): void {
    this.updateView(entry);
    this.updateRedPoint();
  }

  /** Hook: draws all but the dot. */
  protected updateView({ temp: { sonType: slot }, starTemp }: SkgmFightEntry): void {
    const { backImg, iconImg, typeImg, garyImg, condTxt } = this.parts;
    const level = App.shikigami.getGradeByType(slot);
    const quality = starTemp ? App.shikigami.getLegendSkgmQua(starTemp) : PLAIN_QUALITY;
    backImg.source = qualityArt(quality);
    typeImg.source = elementSeal(slot);
    iconImg.set({
      source: starTemp ? companionHead(starTemp) : "",
      filters: level > 0 ? [] : [UIFilter.getDarkFilter()],
    });
    garyImg.visible = level === 0;
    condTxt.text = level > 0 ? Language.getString("public105", level) : Language.getString("445");
  }
}
