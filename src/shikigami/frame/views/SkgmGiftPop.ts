/*
 * Opens a popup with a text above a list of gifts to claim, for a single companion or for a group.
 * `updateView` finds the row by kind and number, sets title and text, and turns each gift pack
 * into a claim entry through `entryOf`. Claiming sends a request and changes nothing here; the
 * state of an entry is worked out anew when the view is drawn again.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bodyText, insetPanel } from "@/widgets/theme";
import { giftsOf, giftVerdict, isGiftTaken } from "../../growth/gifts";
import { GiftKind, SkgmType } from "../../model/protocol";
import { presentRow } from "../../model/rules";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";

const giftPopSkin = skin("SkgmGiftPop", () => {
  const storyLab = bodyText();
  const storyGroup = insetPanel(storyLab);
  const giftList = claimList();
  const frameGroup = popGroup("skgm_gifts", { width: 510, height: 640 }, storyGroup, giftList);
  return { root: frameGroup, parts: { frameGroup, storyGroup, storyLab, giftList } };
});

/** The story of a companion, or the bond of a group, with the gifts that come as it grows. */
export class SkgmGiftPop extends RefreshingPop<PartsOf<typeof giftPopSkin>, [kind: GiftKind, sonType: number]> {
  constructor() {
    super("SkgmGiftPop", giftPopSkin);
  }

  /**
   * Stars matter for the gifts of a story and groups for those of a bond; both are named, as one
   * class serves both kinds.
   */
  protected override eventsOf() {
    return ["SHIKIGAMI_STAR_UPDATE", "SHIKIGAMI_GROUP"] as const;
  }

  protected override updateView(kind: GiftKind, sonType: number): void {
    const { storyGroup, storyLab, giftList } = this.parts;
    // `sonType` is read as a card's number for a story and as a group's number for any other kind,
    // so the two arguments must match.
    const row = rowOf(kind === GiftKind.Story ? SkgmType.Card : SkgmType.Group, sonType);
    const desc = row?.desc;
    // A companion may go by the name of a later life.
    this.title = (row && presentRow(row, App.shikigami.getLegendSKgmGrade(sonType)).name) ?? "";
    // A row without a description, or no row at all, hides the whole panel, not just its text.
    storyGroup.visible = desc !== undefined;
    storyLab.richText = desc ?? "";
    giftList.entries = giftsOf(kind, sonType).map((pack) => entryOf(kind, sonType, pack));
  }
}

/**
 * A pack without a number counts as gift 0. `value1` is the star or grade named in the title,
 * while `gift` is what the checks and the claim go by.
 */
function entryOf(kind: GiftKind, sonType: number, { p1: gift = 0, value1 = 0, preview }: GiftPackTemp): ClaimEntry {
  const { shikigami } = App;
  return {
    title: Language.getString(kind === GiftKind.Story ? "skgm_gift_star" : "skgm_gift_grade", value1),
    rewards: previewGoods(preview),
    state: claimStateOf(giftVerdict(shikigami, kind, sonType, gift).ok, isGiftTaken(shikigami, kind, sonType, gift)),
    // Keeps the kind, number and gift of this entry, so the list can call it without knowing what
    // it claims.
    claim: () => ShikigamiMsgProxy.claimGift(kind, sonType, gift),
  };
}
