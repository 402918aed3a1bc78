/*
 * The common part of rows that show a band with buttons beside it. bandCardSkin builds the layout
 * and takes in the caller's buttons, and BandCardRow fills the badge and the texts from a card. A
 * concrete row makes its skin with the first, extends the second and wires its own buttons.
 */
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { type Button, column, group, type Image, image, type Label, row, skin } from "@/engine";
import { powerText } from "@/social/people/powerText";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, ONE_LINE, rowPlate, spacing } from "@/widgets/theme";
import type { BandCard } from "../../model/protocol";
import { BAND_SIZE } from "../../model/rules";

const BADGE = 64;
/**
 * The const assertion keeps the alignment as the literal "left"; a plain string would be too wide
 * a type for a text option.
 */
const LEFT = { ...ONE_LINE, textAlign: "left" } as const;

/**
 * Takes a function instead of finished buttons, because a display object can sit in only one
 * parent and each row needs its own set. The type parameter carries the button names through to
 * the row's parts.
 */
export const bandCardSkin = <Actions extends Record<string, Button>>(name: string, make: () => Actions) =>
  skin(name, () => {
    const badgeIcon = image({ width: BADGE, height: BADGE });
    const nameTxt = heading({ ...LEFT, maxWidth: 230 });
    const captainTxt = caption({ ...LEFT, maxWidth: 200 });
    const membersTxt = caption(LEFT);
    const capTxt = caption(LEFT);
    const actions = make();
    const texts = column(
      { flex: 1, gap: 2 },
      row(nameTxt),
      row(captainTxt),
      row({ gap: spacing.md }, membersTxt, capTxt),
    );
    // The buttons go in twice: as children, in the key order of the object from make, and as parts
    // under their own names. They are spread last, so a button called nameTxt would displace the
    // label of that name.
    return {
      root: rowPlate(
        { gap: spacing.sm },
        group(badgeIcon),
        texts,
        column({ gap: spacing.xs }, ...Object.values<Button>(actions)),
      ),
      parts: { badgeIcon, nameTxt, captainTxt, membersTxt, capTxt, ...actions },
    };
  });

/**
 * Lists just the parts that dataChanged writes to, so skins with different buttons all satisfy it.
 */
type CardParts = Record<"nameTxt" | "captainTxt" | "membersTxt" | "capTxt", Label> & { badgeIcon: Image };

/** A war band as others see it. */
export abstract class BandCardRow<P extends CardParts> extends BaseItemRenderer<BandCard, P> {
  /**
   * A row that overrides this has to call it too, or its badge and texts stay unfilled.
   */
  protected override dataChanged({ tn, badge, ln, mn, allcap }: BandCard): void {
    const { badgeIcon, nameTxt, captainTxt, membersTxt, capTxt } = this.parts;
    badgeIcon.source = IconManager.getBattleTeamBadge(badge);
    nameTxt.text = Language.getString("bt45", tn);
    captainTxt.text = Language.getString("bt30", ln);
    membersTxt.text = Language.getString("bt31", mn, BAND_SIZE);
    capTxt.text = powerText(allcap);
  }
}
