import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { elementEmblem } from "../shikigamiPictures";
import { BaseSkgmFightItem, type SkgmFightEntry } from "./BaseSkgmFightItem";

/** A slot by the emblem of its element, for what belongs to the slot rather than to its card. */
export abstract class ElementFightItem extends BaseSkgmFightItem {
  protected override initView(): void {
    this.parts.backImg.visible = this.parts.typeImg.visible = false;
  }

  protected override updateView({ temp: { sonType: slot } }: SkgmFightEntry): void {
    const { iconImg, garyImg, condTxt } = this.parts;
    const isActive = App.shikigami.getGradeByType(slot) > 0;
    iconImg.set({ source: elementEmblem(slot), filters: isActive ? [] : [UIFilter.getDarkFilter()] });
    garyImg.visible = !isActive;
    condTxt.text = isActive ? "" : Language.getString("445");
  }
}
