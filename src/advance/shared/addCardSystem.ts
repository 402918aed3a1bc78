/*
 * Registers a card system's answers in the shared owner table, so that code holding only a type
 * number can reach its model. The card code gets the full set, while the art, talent, awake and
 * grade codes get the few answers that fit them, where the system has such codes. Its conditions
 * and art files are registered along the way. The answers are closures over the model, so they
 * follow its state without being registered again.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { upgradeArt } from "@/core/log/PerformaceManager";
import { UIConst } from "@/core/ui/UIConst";
import type { CardManager } from "./CardManager";
import { cardFiles } from "./cardFiles";
import { addGrowthOwner } from "./growthOwners";
import { refused } from "./rules/Verdict";
import { systemConditions } from "./systemConditions";

/** Makes a card system answer the dispatcher under all its type codes. Call it in `register`. */
export function addCardSystem(cards: CardManager): void {
  const { requests, system } = cards;
  const { types, art, artType } = system;
  const awakeStar = (sonType: number) => cards.getAwakeStar(sonType);
  const artAndFetters = { nameIcon: (icon: number | string) => art.name(icon), fetters: cards };
  const cardIcon = (icon: number | string) => cards.cardIcon(icon);

  addGrowthOwner(types.card, {
    ...artAndFetters,
    cardIcon,
    cards,
    events: cards.events,
    awakeType: types.awake,
    awakeSwitchId: system.awakeSwitchId,
    talentType: types.talent,
    inAlbum: system.inAlbum,
    ratedByStars: system.ratedByStars,
    star: (sonType) => cards.getStarGrade(sonType),
    awakeStar,
    talentGrade: (sonType) => cards.getTalentGrade(sonType),
    giftState: (sonType) => cards.canGetReward(types.card, sonType),
    starPower: (sonType) => cards.getStarCap(sonType),
    // Only a god-ware card has attributes of its own to show here; undefined leaves the rest to
    // the caller.
    shownAttrs: (card) => (cards.godwareRow(card.sonType) ? cards.gainOf(card) : undefined),
    cardSort: cards.cardSort,
    cardDot: (card) => cards.dots.card(card),
    // The bag and the album show cards before their system opens.
    starVerdict: ({ sonType }) => (cards.dots.isOpen ? cards.rules.star(sonType) : refused("switch_locked")),
    sendStar: requests.sendStar,
    sendUse: requests.useSkin,
    useState({ sonType }) {
      // Being worn is tested first, so a card already on the figure is never offered as usable.
      if (cards.isWorn(sonType)) return "used";
      return cards.rules.wear(sonType).ok ? "usable" : undefined;
    },
    sendAwake: requests.requestAwake,
    openAttrPop: (sonType) => void App.ui.showPopupByName("CardAttrPop", [sonType, cards], UIConst.COLLECTION),
  });
  for (const { type, text, progress } of systemConditions(system)) {
    addCondition(type, { text, progress: (track) => progress(cards, track) });
  }
  upgradeArt.register(types.card, () => cardFiles(cards));
  if (artType) addGrowthOwner(artType, { ...artAndFetters, cardIcon });
  // Under the talent code a star means a talent's grade, so `App.tool.getUpStarGrade` reads
  // talents too.
  if (types.talent) addGrowthOwner(types.talent, { star: (talent) => cards.getTalentGrade(talent) });
  // Both names give the awake star, so either question works with the awake code.
  if (types.awake) addGrowthOwner(types.awake, { star: awakeStar, awakeStar });
  if (types.grade) {
    addGrowthOwner(types.grade, {
      grade: () => cards.getGrade(),
      gradeExp: () => cards.getGradeExp(),
      nameIcon: artAndFetters.nameIcon,
    });
  }
}
