/*
 * Answers what the shared card album asks about a companion. The members take a card and look it
 * up in App.shikigami, the star checks or the gifts; where a matter depends on the slot, slotOf
 * leads from the card to it. Several answers are undefined when the card has nothing of the kind.
 */
import type { GrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { elementEmblem } from "../frame/shikigamiPictures";
import { CompanionGroups } from "../groups/CompanionGroups";
import { giftsOf } from "../growth/gifts";
import { GiftKind } from "../model/protocol";
import { isLegend, slotOf } from "../model/rules";
import { presentCard } from "./presentCard";
import { starChecks } from "./redPoints";

/** What the card album asks about a companion besides its star. */
export const albumAnswers: GrowthOwner = {
  present: presentCard,
  cardDot: ({ sonType }) => starChecks.checkAlbumCard(sonType),
  /** A legend's further stars wait for its lives, which its own page tells about. */
  starPage(card) {
    // A card that is no legend gets no page here, and neither does a legend without a star.
    if (!isLegend(card) || App.shikigami.getStarByType(card.sonType) === 0) return undefined;
    return () => SwitchHelps.openShikigamiFrame(ShikigamiPage.Stars, slotOf(card));
  },
  /** Its levels are those of its slot. */
  trainingPlace: (card) => ({
    icon: elementEmblem(slotOf(card)),
    name: Language.getString("public008"),
    open: () => SwitchHelps.openShikigamiFrame(ShikigamiPage.Slots, slotOf(card)),
  }),
  useState(card) {
    const { shikigami } = App;
    const slot = slotOf(card);
    // Besides its own star, a card needs an active slot, so "usable" is never said of a card whose
    // slot is still at level 0.
    if (shikigami.getStarByType(card.sonType) === 0 || shikigami.getGradeByType(slot) === 0) return undefined;
    return shikigami.getUseSubType(slot) === card.sonType ? "used" : "usable";
  },
  shownAttrs(card, star) {
    // Only cards with a godware row get a sum. It uses the star that is asked about, which need
    // not be the present one.
    if (!CompanionGroups.instance.godwareRow(card.sonType)) return undefined;
    return sumAttrs([App.shikigami.starAttrs(card, star), ...App.shikigami.attrsOfGodware(card)]);
  },
  openAttrPop: (card) => void App.ui.showPopupByName("ShikigamiAttrPop", [card], UIConst.COLLECTION),
  openAwakePop: (card) => void App.ui.showPopupByName("SkgAwakePopUI", [card], UIConst.COLLECTION),
  story(card) {
    // Without gifts of this kind there is no story to enter.
    if (giftsOf(GiftKind.Story, card.sonType).length === 0) return undefined;
    return {
      // The pop-up waits until open is called, while hasGift is settled at the moment of asking.
      open: () => void App.ui.showPopup("SkgmGiftPop", GiftKind.Story, card.sonType),
      hasGift: starChecks.checkGodStoryEnterRed(card.sonType),
    };
  },
};
