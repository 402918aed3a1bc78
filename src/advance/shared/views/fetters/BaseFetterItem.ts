/*
 * Draws one fetter of the horizontal list from its row and the grade that the card manager holds
 * for it. The entry carries the manager along with the row, so the cell can look up grade and red
 * dot by itself and listen for changes.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { qualityArt } from "@/core/goods/qualities";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { FetterEffect } from "../../advanceArt";
import type { CardManager } from "../../CardManager";
import { cardSystemIcons } from "../../icons";
import { fetterIconSkin } from "./fetterIcon.skin";

/**
 * An index from 0, so the first five cells drop in and later ones simply appear.
 */
const LAST_DROPPING_ITEM = 4;

export interface FetterEntry {
  cards: CardManager;
  uptemp: UpgradeTemp;
}

/** A fetter in the list, dimmed until it is active. */
export class BaseFetterItem extends BaseItemRenderer<FetterEntry, PartsOf<typeof fetterIconSkin>> {
  constructor() {
    super(fetterIconSkin);
  }

  protected override initView(): void {
    if (this.itemIndex <= LAST_DROPPING_ITEM) TweenPlugin.showTopToBtmTween(this);
  }

  protected override dataChanged({ cards, uptemp }: FetterEntry): void {
    const { frame, picture, frameEffect, nameLab, redPointImg } = this.parts;
    const { sonType, icon = 0, qua = 0, name = "" } = uptemp;
    const grade = cards.getFetterGrade(sonType);
    this.refreshOn(cards.events);
    frame.source = qualityArt(qua);
    picture.source = cardSystemIcons.getFetterIcon(cards.system.types.card, icon);
    // Grade 0 is grey, grade 1 in full colour, and from grade 2 the frame effect is added.
    frameEffect.key = grade > 1 ? FetterEffect.Frame : undefined;
    picture.filters = grade > 0 ? [] : [UIFilter.getGrayFilter()];
    nameLab.text = name;
    redPointImg.visible = cards.dots.fetter(sonType);
  }
}
