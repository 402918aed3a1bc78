/*
 * Shows a player's phantoms and a power figure as a page of the profile. Everything comes from the
 * profile handed to `preData`, which turns the list of phantoms into cells; each cell then looks
 * up its own card row and draws the figure, quality badge and name.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { PER_MILLE } from "@/core/utils/shares";
import { column, FILL, group, type PartsOf, scroller, skin, tileList } from "@/engine";
import type { ProfilePage, ShownProfile } from "@/social/profile/profileTabs";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { insetPanel, spacing } from "@/widgets/theme";
import { profilePlaces } from "../phantomConfig";
import { PhantomType } from "../protocol";

/**
 * The least number of cells, so that a short list is filled up with empty places.
 */
const PLACES = 4;
const CELL = { width: 210, height: 262 } as const;
/** Per mille. */
const FIGURE_SCALE = 560;

const cellSkin = skin("PhdInfoItem", () => {
  const figure = cardFigure({ horizontalCenter: 0, bottom: 30 });
  const quaImg = qualityBadge({ left: 10, top: 10 });
  const nameLab = qualityLabel({ wordWrap: false, horizontalCenter: 0, bottom: 6 });
  return {
    root: group(CELL, insetPanel({ ...FILL, touchEnabled: false }), figure, quaImg, nameLab),
    parts: { figure, quaImg, nameLab },
  };
});

/** A phantom, or an empty place. */
class PhdInfoItem extends BaseItemRenderer<{ phantom: number | undefined }, PartsOf<typeof cellSkin>> {
  constructor() {
    super(cellSkin);
  }

  protected override dataChanged({ phantom }: { phantom: number | undefined }): void {
    const { figure, quaImg, nameLab } = this.parts;
    const card = phantom === undefined ? undefined : rowOf(PhantomType.card, phantom);
    // Visibility is set both ways before the early return; a cell that is reused for an empty
    // place would otherwise keep the former phantom's picture. An id without a card row also ends
    // up as an empty place.
    for (const part of [figure, quaImg, nameLab]) part.visible = card !== undefined;
    if (!card) return;
    // A configured place gives the scale and the two shifts. A phantom without one stands at 560 /
    // 1000 = 0.56 of its size, unshifted.
    const [, scale = FIGURE_SCALE, x = 0, y = 0] = profilePlaces().find(([type]) => type === phantom) ?? [];
    figure.set({ scaleX: scale / PER_MILLE, scaleY: scale / PER_MILLE, shiftX: x, shiftY: y }).showCard(card);
    quaImg.show(card.qua ?? 0);
    nameLab.set({ text: card.name ?? "", quality: card.qua ?? 0 });
  }
}

const infoSkin = skin("PhdInfoView", () => {
  const phantomList = tileList({ renderer: PhdInfoItem, columns: 2, gap: spacing.sm, justify: "center" });
  const power = centredPower({ alignSelf: "center" });
  return {
    root: column({ ...FILL, gap: spacing.sm }, power, scroller({ flex: 1 }, phantomList)),
    parts: { phantomList, power },
  };
});

/** The phantoms that a player has called. */
export class PhdInfoView extends BaseUI<PartsOf<typeof infoSkin>> implements ProfilePage {
  constructor() {
    super("PhdInfoView", infoSkin);
  }

  preData({ info: { basicInfo } }: ShownProfile): void {
    const { pgs = [], cap = 0 } = basicInfo.pgsi ?? {};
    // Two phantoms give max(4, 2) = 4 cells, the last two with `phantom` undefined; six give six.
    // A profile without `pgsi` shows four empty places and a power of 0.
    const places = Math.max(PLACES, pgs.length);
    this.parts.phantomList.items = Array.from({ length: places }, (_, index) => ({ phantom: pgs[index] }));
    this.parts.power.update(cap);
  }
}
