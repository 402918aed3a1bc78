/*
 * Draws one slot of somebody else's line-up from the slot number and the record shown for it. The
 * skin lays out the parts, and the constructor fills them once, with no later update. Everything
 * but the seal hangs on whether the record names a card that has a row: if so, that card appears
 * with its name, its stars or moons and its figure `c`; if not, a configured card serves as a dark
 * shape under a lock.
 */
import { awakeMoons } from "@/advance/shared/views/parts/AwakeMoons";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { StaticData } from "@/core/config/StaticData";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { Component, group, image, type PartsOf, skin } from "@/engine";
import type { ShikigamiShown } from "@/social/profile/OtherPlayerVo";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { litStars } from "@/widgets/numbers/GeneralStarView";
import { caption, lock, ONE_LINE, textSizes } from "@/widgets/theme";
import { elementSeal } from "../../frame/shikigamiPictures";
import { cardRow, presentRow } from "../../model/rules";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** By slot, from the first on: the card whose outline stands for an empty slot. */
    LIFE_SKGM_TYPE: readonly number[];
  }
}

const CELL = { width: 96, height: 154 } as const;
/**
 * Stars and moons share this place, as the stars are hidden once there is a moon.
 */
const STARS_BOTTOM = 36;
const STAR_SCALE = 0.5;
const FIGURE = { x: -10, y: 16, scaleX: 0.32, scaleY: 0.32 } as const;

const infoItemSkin = skin("ShikigamiInfoItem", () => {
  const figure = cardFigure({ ...FIGURE, includeInLayout: false });
  const quaImg = image({ left: 0, top: 0, width: 28, height: 28 });
  const unopenImg = lock({ horizontalCenter: 0, top: 46 });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 0, right: 0, bottom: 18, size: textSizes.caption });
  const starView = litStars(STAR_SCALE, { horizontalCenter: 0, bottom: STARS_BOTTOM });
  const moons = awakeMoons({ horizontalCenter: 0, bottom: STARS_BOTTOM });
  const fightView = caption({ ...ONE_LINE, left: 0, right: 0, bottom: 0, textAlign: "center" });
  return {
    root: group({ ...CELL, touchChildren: false }, figure, quaImg, unopenImg, starView, moons, nameLab, fightView),
    parts: { figure, quaImg, unopenImg, starView, moons, nameLab, fightView },
  };
});

/** A slot of another player: the companion that it fields, with its stars or the moons of its awakening, or the outline of one. */
export class ShikigamiInfoItem extends Component<PartsOf<typeof infoItemSkin>> {
  constructor(slot: number, info: ShikigamiShown | undefined) {
    super(infoItemSkin);
    const { figure, quaImg, unopenImg, starView, moons, nameLab, fightView } = this.parts;
    // Undefined when no row answers to the card id, and the fallbacks below go by that, not by
    // whether a record came.
    const used = cardRow(info?.s ?? 0);
    // Slots count from 1 and the list from 0, so slot 1 reads entry 0.
    const card = used ?? cardRow(StaticData.LIFE_SKGM_TYPE[slot - 1] ?? 0);
    const present = card && presentRow(card, info?.life_grade ?? 0);
    if (present) figure.showCard(present);
    figure.figureView.filters = used ? [] : [UIFilter.getBlackFilter()];
    quaImg.source = elementSeal(slot);
    unopenImg.visible = !used;
    // The outline's card has a name of its own, which must not show in an empty slot.
    const { name = "", qua = 0 } = (used && present) ?? {};
    // A card of quality 3 with `inhe` 1 is labelled as quality 4.
    nameLab.set({ text: name, quality: qua + (info?.inhe ?? 0) });
    const { ss = 0, ms = 0 } = (used && info) ?? {};
    // With `ss` 5 and `ms` 0 five stars show; with `ms` 2 they give way to the moons.
    starView.set({ visible: ss > 0 && ms === 0, currStar: ss });
    moons.awakeStar = ms;
    fightView.text = used ? String(info?.c ?? 0) : "";
  }
}
