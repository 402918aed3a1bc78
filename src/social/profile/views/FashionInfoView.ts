/*
 * Draws a player's figure on a stage, with land and title, and below it a list of how far they
 * have come in the growth systems. PlayerInfoAlert's pager passes a ShownProfile to preData, which
 * sets the stage parts and turns upgMasType into rows; the list shows these through
 * FashionInfoItem. The page keeps no copy of the profile, so another preData is needed for new
 * data to show.
 */
import { ownerOf } from "@/advance/shared/growthOwners";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { OwnLand } from "@/cultivation/territory/views/OwnLand";
import { CENTER, column, FILL, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { titleView } from "@/widgets/names/BaseAppellView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, glow, heading, insetPanel, pedestal, spacing } from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureView } from "@/world/avatar/figures/FigureView";
import type { GrowthShown } from "../OtherPlayerVo";
import type { ProfilePage, ShownProfile } from "../profileTabs";

/** Below the middle of the stage; the land on which they stand must end above the list. */
const FEET = 116;
/** Leaves room for a title above the head. */
const FIGURE_SCALE = 0.86;
const LIST_HEIGHT = 280;

/**
 * One entry of upgMasType, with its key turned back into a number.
 */
interface GrowthRow {
  /** The master type of the system's cards. */
  type: number;
  val: GrowthShown;
}

const fashionItemSkin = skin("FashionInfoItem", () => {
  const nameTxt = heading({ width: 110 });
  const gradeTxt = bodyText({ flex: 1 });
  const cardsTxt = bodyText();
  return { root: row({ gap: spacing.md }, nameTxt, gradeTxt, cardsTxt), parts: { nameTxt, gradeTxt, cardsTxt } };
});

/** How far the player has come in one growth system. */
class FashionInfoItem extends BaseItemRenderer<GrowthRow, PartsOf<typeof fashionItemSkin>> {
  constructor() {
    super(fashionItemSkin);
  }

  protected override dataChanged({ type, val }: GrowthRow): void {
    const { nameTxt, gradeTxt, cardsTxt } = this.parts;
    nameTxt.text = Language.getString(ownerOf(type).cards?.system.texts.name ?? "");
    // Children have no grade.
    gradeTxt.text = val.grade ? Language.getString("public105", val.grade) : "";
    cardsTxt.text = Language.getString("profile_cards", val.cards);
  }
}

const fashionInfoSkin = skin("FashionInfoView", () => {
  const appellView = titleView({ horizontalCenter: 0, top: 0 });
  const figure = new FigureView();
  figure.scale = FIGURE_SCALE;
  const territory = new OwnLand();
  // The inner group of no width or height gives land and figure one common origin, 116 below the
  // middle, where the pedestal is centred as well. The title hangs from the stage's top instead,
  // outside the scaled figure.
  const stage = group(
    { flex: 1 },
    glow(CENTER),
    pedestal({ horizontalCenter: 0, verticalCenter: FEET }),
    group({ horizontalCenter: 0, verticalCenter: FEET, width: 0, height: 0 }, territory, figure),
    appellView,
  );
  const upgradeList = list({ renderer: FashionInfoItem, gap: spacing.xs });
  const growthGroup = insetPanel(scroller({ height: LIST_HEIGHT }, upgradeList));
  return {
    root: column({ ...FILL, gap: spacing.sm }, stage, growthGroup),
    parts: { appellView, figure, territory, growthGroup, upgradeList },
  };
});

/** What the player looks like, and what the looks come from. */
export class FashionInfoView extends BaseUI<PartsOf<typeof fashionInfoSkin>> implements ProfilePage {
  constructor() {
    super("FashionInfoView", fashionInfoSkin);
  }

  preData({ info: { basicInfo } }: ShownProfile): void {
    const { appellView, figure, territory, growthGroup, upgradeList } = this.parts;
    territory.model = basicInfo.terr;
    appellView.setData(basicInfo.apid);
    FigureUtils.updateAvatar(basicInfo, figure, HidePart.Mount);
    const growth = Object.entries(basicInfo.upgMasType ?? {});
    // An empty array drops a type whose owner has no cards. If 7 has cards and 9 has none, the
    // keys "7" and "9" give a single row of type 7.
    upgradeList.items = growth.flatMap(([key, val]) =>
      ownerOf(Number(key)).cards ? [{ type: Number(key), val }] : [],
    );
    // Without rows the whole panel goes, so no empty frame is left below the stage.
    growthGroup.visible = upgradeList.items.length > 0;
  }
}
