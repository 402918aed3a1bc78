import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, type PartsOf, skin, spacer, tileList } from "@/engine";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { bodyText, glassPanel, page, sectionHeading, spacing } from "@/widgets/theme";

const COLUMNS = 5;

const previewSkin = (id: string) =>
  skin(id, () => {
    const descTxt = bodyText("lx_preview", { textAlign: "center" });
    const itemGroup = tileList({ renderer: GoodsItemRenderer, columns: COLUMNS, gap: spacing.sm, justify: "center" });
    return {
      root: page(
        FILL,
        spacer(),
        glassPanel({ gap: spacing.lg }, sectionHeading("public107"), descTxt, itemGroup),
        spacer(),
      ),
      parts: { itemGroup, descTxt },
    };
  });

/** What the mode behind a seat gives. */
export abstract class SeatRewardsView extends BaseUI<PartsOf<ReturnType<typeof previewSkin>>> {
  constructor(
    id: string,
    private readonly preview: string,
  ) {
    super(id, previewSkin(id));
  }

  protected override initData(): void {
    const { itemGroup } = this.parts;
    itemGroup.items = previewGoods(this.preview).map(GoodsInfo.of);
  }
}

export class LxMinePreView extends SeatRewardsView {
  constructor() {
    super("LxMinePreView", "430_3_1");
  }
}

export class LxFamilyBossPreView extends SeatRewardsView {
  constructor() {
    super("LxFamilyBossPreView", "430_5_1");
  }
}

export class LingXiaoTeamView extends SeatRewardsView {
  constructor() {
    super("LingXiaoTeamView", "430_6_1");
  }
}
