/*
 * Draws a player's profile page as a pair of figures with the bond and the days above them, or as
 * a single figure in the middle. `preData` does all the filling: it first sets what holds for
 * anyone, including the text for singles, and goes on to the partner only when the profile has
 * one. It also keeps the partner's id, which the tap on the partner's figure later uses to open
 * that player's profile.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, escapeMarkup, FILL, group, image, type PartsOf, skin } from "@/engine";
import type { ProfilePage, ShownProfile } from "@/social/profile/profileTabs";
import { caption, glow, ONE_LINE, outlinedText, pedestal, spacing, textSizes } from "@/widgets/theme";
import { FigureUtils, HidePart, type Look } from "@/world/avatar/FigureUtils";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { coupleArt } from "../../coupleArt";

/**
 * Each figure stands this far from the middle, so their centres are 208 apart and the stands, 190
 * wide, keep a gap of 18.
 */
const APART = 104;
const FEET = 56;
const STAND = { width: 190, height: 380 };
/** The two with their bond over their heads. */
const COUPLE = { left: 0, right: 0, verticalCenter: 0, height: 480 };
const GROUND = { width: 200, height: 62 };
const BOND = 70;
/** Side by side there is no room for more. */
const LEFT_OUT = HidePart.Mount | HidePart.Wing | HidePart.Weapon;

/**
 * Builds one half of the pair; `side` is -1 for the left and 1 for the right. The figure hangs in
 * a group without size, 56 above the bottom, which serves as the point for its feet. The pedestal
 * is lowered by half its height, to 56 - 31 = 25, so that its middle lies at that same point.
 */
function stand(side: number) {
  const figure = new FigureView();
  const nameTxt = outlinedText({ ...ONE_LINE, size: textSizes.body, maxWidth: STAND.width });
  const place = group(
    { ...STAND, horizontalCenter: side * APART, bottom: 0, touchThrough: false },
    pedestal({ ...GROUND, horizontalCenter: 0, bottom: FEET - GROUND.height / 2 }),
    group({ horizontalCenter: 0, bottom: FEET, width: 0, height: 0 }, figure),
    column({ left: 0, right: 0, bottom: 0, align: "center" }, nameTxt),
  );
  return { place, figure, nameTxt };
}

const cpInfoSkin = skin("CpInfoView", () => {
  const own = stand(-1);
  const partner = stand(1);
  const daysTxt = caption({ ...ONE_LINE, horizontalCenter: 0 });
  const bondImg = image({ source: coupleArt("bond"), width: BOND, height: BOND });
  const bond = column({ horizontalCenter: 0, top: spacing.md, gap: spacing.xs, align: "center" }, bondImg, daysTxt);
  return {
    root: group(FILL, group(COUPLE, glow({ horizontalCenter: 0, bottom: 40 }), own.place, partner.place, bond)),
    parts: {
      ownPlace: own.place,
      figure: own.figure,
      nameTxt: own.nameTxt,
      bondImg,
      daysTxt,
      partnerPlace: partner.place,
      partnerFigure: partner.figure,
      partnerTxt: partner.nameTxt,
    },
  };
});

/** A player beside the one that he or she is married to, or alone. */
export class CpInfoView extends BaseUI<PartsOf<typeof cpInfoSkin>> implements ProfilePage {
  /**
   * The id for the tap, 0 until a married player has been shown. A single player's profile leaves
   * the old id in place, but the figure that takes the tap is hidden then.
   */
  private partner = 0;

  constructor() {
    super("CpInfoView", cpInfoSkin);
  }

  preData({ info: { basicInfo } }: ShownProfile): void {
    const { ownPlace, figure, nameTxt, partnerPlace, partnerFigure, partnerTxt, bondImg, daysTxt } = this.parts;
    const { cp } = basicInfo;
    // Set on every call in both directions, so a page that is filled again moves the figure back
    // to its side or to the middle.
    ownPlace.horizontalCenter = cp ? -APART : 0;
    partnerPlace.visible = bondImg.visible = Boolean(cp);
    this.dress(figure, basicInfo);
    // Names go in as rich text, so they are escaped; otherwise characters in a name could be read
    // as markup. A missing name becomes an empty one.
    nameTxt.richText = escapeMarkup(basicInfo.name ?? "");
    // Stands for null and undefined alike; with a partner, the last line of the method replaces it
    // by the number of days.
    daysTxt.text = Language.getString("cp_single");
    if (!cp) return;
    this.partner = cp.uid;
    this.dress(partnerFigure, cp);
    partnerTxt.richText = escapeMarkup(cp.name);
    daysTxt.text = Language.getString("cp_days", cp.days);
  }

  protected override initEvent(): void {
    // The id is read at the time of the tap, so the handler can be set up once, before or after
    // the profile arrives.
    this.onTap(this.parts.partnerPlace, () => App.chat.showPlayerInfoByUid(this.partner));
  }

  /**
   * Serves both figures, so the same parts are left out for the player and the partner.
   */
  private dress(figure: FigureView, look: Look): void {
    FigureUtils.updateAvatar(look, figure, LEFT_OUT);
  }
}
