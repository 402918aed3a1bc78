/*
 * Draws one bag in the strip, with its package, giver, shares left and a dot while it can be
 * grabbed. The skin builds the parts once, and `dataChanged` fills them from the record and from
 * `App.rb`. The rim belongs to the "selected" state and is otherwise hidden.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { alter, CENTER, group, image, type PartsOf, skin } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE, redDot, slotHighlight } from "@/widgets/theme";
import { RedBagKind, type RedBagRecord } from "../protocol";

export const BAG_SIZE = { width: 120, height: 150 };
const COUNT_COLOR = 0xf9f3d7;
const SERVER_PACKAGE = "redenvelopes_json.package_sBag_png";
const COUPLE_PACKAGE = "redenvelopes_json.package_cBag_png";
/**
 * Keyed by the values of `RedBagKind`: birth (2) and couple (4) share a picture, noble (3) has its
 * own, and kinds without an entry fall back to `SERVER_PACKAGE`.
 */
const PACKAGES: Record<number, string> = {
  2: COUPLE_PACKAGE,
  3: "redenvelopes_json.package_fBag_png",
  4: COUPLE_PACKAGE,
};

const redBagItemSkin = skin("RedBagItemViewSkin", () => {
  // The rim is 130 by 160, so it stands out 5 on each side of the package and still fits the root
  // of 132 by 162.
  const rimImg = slotHighlight({ ...CENTER, width: BAG_SIZE.width + 10, height: BAG_SIZE.height + 10, visible: false });
  const packageImg = image({ ...CENTER, ...BAG_SIZE });
  const line = { ...ONE_LINE, width: BAG_SIZE.width - 12, horizontalCenter: 0 };
  const senderTxt = caption({ ...line, bottom: 28 });
  const countTxt = caption({ ...line, bottom: 8 });
  const dot = redDot({ right: 4, top: 4 });
  const root = group(
    { width: BAG_SIZE.width + 12, height: BAG_SIZE.height + 12 },
    packageImg,
    rimImg,
    senderTxt,
    countTxt,
    dot,
  );
  return {
    root,
    parts: { packageImg, rimImg, senderTxt, countTxt, dot },
    states: { selected: [alter(rimImg, { visible: true })] },
  };
});

/** A red bag, with who gives it and how many shares are left. */
export class RedBagItemView extends BaseItemRenderer<RedBagRecord, PartsOf<typeof redBagItemSkin>> {
  constructor() {
    super(redBagItemSkin);
  }

  protected override initEvent(): void {
    // An opened bag is changed in place, so the item keeps the same record object and needs the
    // event to redraw.
    this.refreshOn([GEvent.RED_BAG_OPEN_UPDATE, GEvent.RED_BAG_UPDATE]);
  }

  protected override dataChanged(bag: RedBagRecord): void {
    const { packageImg, senderTxt, countTxt, dot } = this.parts;
    packageImg.source = PACKAGES[bag.type] ?? SERVER_PACKAGE;
    senderTxt.richText = senderLine(bag);
    countTxt.richText = Language.getString("familywar14", COUNT_COLOR, ...App.rb.getLastAndAllCount(bag.id));
    // This also depends on the daily count, so one grab can put out the dots of other bags.
    dot.visible = App.rb.canGrab(bag);
  }
}

/**
 * Event bags have a fixed text without a giver. System bags take the giver from field `p9` of
 * their goods, or empty text if that is missing; the others use the player's name.
 */
export function senderLine({ type, iid, name }: RedBagRecord): string {
  if (type === RedBagKind.Event) return Language.getString("ff_8");
  const giver = type === RedBagKind.System ? String(TemplateManager.getGoodsTempsById(iid)?.p9 ?? "") : name;
  return Language.getString("redbag43", escapeMarkup(giver));
}
