/*
 * Shows one person who gave to or received from the holder of a place, as a head with a line of
 * text. One class serves two layouts: the static factories pair a skin with the text key that
 * suits its width, and the private constructor keeps other pairings out. Callers create the view
 * once and call `show` again whenever the data changes.
 */
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { Component, column, type DisplayObject, type PartsOf, row, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import type { BaseHeadView } from "@/widgets/names/BaseHeadView";
import { hint, outlinedText } from "@/widgets/theme";
import type { Contributor } from "../../ranks/protocol";

const NOBODY = 0.5;

/**
 * Both skins are built through this function, so their parts have the same type and either one
 * fits the constructor.
 */
const contributorSkin = (root: DisplayObject, head: BaseHeadView, nameTxt: ReturnType<typeof hint>) => ({
  root,
  parts: { head, nameTxt },
});

const besideFirst = skin("FlowerContributor", () => {
  const head = personHead({ size: 60 });
  const nameTxt = outlinedText({ textAlign: "center" });
  return contributorSkin(column({ width: 96, gap: 2, align: "center" }, head, nameTxt), head, nameTxt);
});

const inRow = skin("FlowerRowContributor", () => {
  const head = personHead({ size: 26 });
  const nameTxt = hint({ width: 54, size: 13 });
  return contributorSkin(row({ gap: 2 }, head, nameTxt), head, nameTxt);
});

/** One of the two who share the most flowers with the holder of a place. */
export class FlowerContributor extends Component<PartsOf<typeof besideFirst>> {
  /** @param textKey Words the name and the flowers. */
  private constructor(
    look: typeof besideFirst,
    private readonly textKey: string,
  ) {
    super(look);
  }

  static besideFirst(): FlowerContributor {
    return new FlowerContributor(besideFirst, "flowerrank_23");
  }

  static inRow(): FlowerContributor {
    return new FlowerContributor(inRow, "flowerrank_28");
  }

  /** @param isKnown Whether the list is there. */
  show(contributor: Contributor | undefined, isKnown: boolean): void {
    const { head, nameTxt } = this.parts;
    // A bare object replaces the previous person, so a reused view keeps no old head.
    head.player = contributor ?? { hfrm: 1 };
    head.alpha = contributor ? 1 : NOBODY;
    // While the list has not arrived the text stays blank; an empty place is only named once that
    // is known.
    if (contributor) {
      nameTxt.text = Language.getString(this.textKey, contributor.name, StringUtil.formatNumber_6(contributor.score));
    } else nameTxt.text = isKnown ? Language.getString("rank10") : "";
  }
}
