import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, type PartsOf, scroller, skin, tileList } from "@/engine";
import type { ProfilePage, ShownProfile } from "@/social/profile/profileTabs";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { insetPanel, pedestal, spacing } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { PhantomType } from "../protocol";

const PLACES = 4;
const CELL = { width: 210, height: 262 } as const;
const FEET = 206;

const cellSkin = skin("PhdInfoItem", () => {
  const figure = new FigureView().set({ x: CELL.width / 2, y: FEET, scale: 0.5, includeInLayout: false });
  const nameLab = qualityLabel({ wordWrap: false, horizontalCenter: 0, bottom: 6 });
  const stand = pedestal({ horizontalCenter: 0, top: FEET - 26, scaleX: 0.6, scaleY: 0.6 });
  return {
    root: group(CELL, insetPanel({ ...FILL, touchEnabled: false }), stand, figure, nameLab),
    parts: { figure, nameLab, stand },
  };
});

/** A phantom, or an empty place. */
class PhdInfoItem extends BaseItemRenderer<{ phantom: number | undefined }, PartsOf<typeof cellSkin>> {
  constructor() {
    super(cellSkin);
  }

  protected override dataChanged({ phantom }: { phantom: number | undefined }): void {
    const { figure, nameLab, stand } = this.parts;
    const card = phantom === undefined ? undefined : rowOf(PhantomType.card, phantom);
    for (const part of [figure, nameLab, stand]) part.visible = card !== undefined;
    if (!card) return;
    figure.updatePart(card.modulstr ?? "");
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
    const places = Math.max(PLACES, pgs.length);
    this.parts.phantomList.items = Array.from({ length: places }, (_, index) => ({ phantom: pgs[index] }));
    this.parts.power.update(cap);
  }
}
