/*
 * Connects the companions' state and requests to the shared growth registry, one entry for each
 * row type. An entry answers in the registry's terms, with star as the common word for whatever
 * level the type has, and passes the question on to App.shikigami or ShikigamiMsgProxy.
 * addShikigamiOwners has to run before anything asks about these types.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { presentAttrs } from "@/advance/shared/nextGain";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { ShikigamiJump, SkgmType, UseKind } from "../model/protocol";
import { cardRow, isLegend } from "../model/rules";
import { ShikigamiMsgProxy } from "../model/ShikigamiMsgProxy";
import { attackText } from "./attackText";
import { lifeTasks } from "./lifeTasks";

/** Puts a card into its slot, whatever its kind. */
export function sendCardUse(card: number): void {
  const row = cardRow(card);
  // A legend is sent under its own kind with its number given twice. A card without a row goes out
  // as a normal one.
  if (row && isLegend(row)) ShikigamiMsgProxy.sendUse(UseKind.Legend, card, card);
  else ShikigamiMsgProxy.sendUse(UseKind.Normal, card);
}

/** Lets tips, shows and red dots ask about the shikigami as about any growth system. */
export function addShikigamiOwners(): void {
  addGrowthOwner(SkgmType.Card, {
    events: [GEvent.SHIKIGAMI_POINT],
    awakeType: SkgmType.Awake,
    inAlbum: true,
    // The arrows look App.shikigami up at each call, so nothing is read from it while the entries
    // are being registered.
    star: (card) => App.shikigami.getStarByType(card),
    awakeStar: (card) => App.shikigami.getAwakeStar(card),
    giftState: (card) => App.shikigami.canGetReward(SkgmType.Card, card),
    starPower(sonType) {
      const [card, star] = [cardRow(sonType), App.shikigami.getStarByType(sonType)];
      // An unknown card or one without stars has no power here, so the value of a first star is
      // not counted before it is owned.
      return card && star > 0 ? powerOf(presentAttrs(card, star)) : 0;
    },
    godForce: () => App.shikigami.godForceOfCards(),
    starAttrs: (card, star) => App.shikigami.starAttrs(card, star),
    // The order is an instance field of the manager, so it is reached through an arrow when needed
    // and not taken at registration.
    cardSort: (a, b) => App.shikigami.cardSort(a, b),
    // A slot is activated with a companion that is owned already.
    tipJump: ({ p1, sonType }) =>
      App.shikigami.getStarByType(sonType) > 0 && App.shikigami.getGradeByType(Number(p1)) === 0
        ? ShikigamiJump.Slots
        : undefined,
    skillText: (card) => attackText(card),
    nameIcon: (icon) => IconManager.getShikigamiName(icon),
    // The tasks passed in are the ones that isCanUpstep uses for its life verdict, so the two
    // judge a legend by the same list.
    starVerdict: (card) => App.shikigami.starVerdict(card, countHeld, lifeTasks),
    sendStar: ShikigamiMsgProxy.sendStar,
    sendUse: sendCardUse,
    sendAwake: ShikigamiMsgProxy.requestAwake,
    cardIcon: (icon) => IconManager.getShikigamiCard(icon),
  });
  // Awakenings have a row type of their own, but the level comes from the same getAwakeStar that
  // the card's entry uses.
  addGrowthOwner(SkgmType.Awake, { star: (awakeSon) => App.shikigami.getAwakeStar(awakeSon) });
  addGrowthOwner(SkgmType.Treasure, {
    events: [GEvent.SKG_TREASURE],
    star: (treasure) => App.shikigami.getSkgTreasureStar(treasure),
    // The type goes along with the number, since cards and treasures ask for their rewards through
    // the same method.
    giftState: (treasure) => App.shikigami.canGetReward(SkgmType.Treasure, treasure),
    starPower: (treasure) => App.shikigami.getTreasureTotalCap(treasure),
    cardSort: (a, b) => App.shikigami.skgTreasureSort(a, b),
    sendStar: ShikigamiMsgProxy.sendTreasureStar,
  });
  // From here on the number passed in depends on the type: a slot for slots, steps and talent
  // skills, a card for the hongmeng grade, a treasure for infusion.
  addGrowthOwner(SkgmType.Slot, { star: (slot) => App.shikigami.getGradeByType(slot) });
  addGrowthOwner(SkgmType.Step, { star: (slot) => App.shikigami.getShikigmiStep(slot) });
  addGrowthOwner(SkgmType.TalentSkill, { star: (slot) => App.shikigami.getTalentGrade(slot) });
  addGrowthOwner(SkgmType.Talent, { star: (talent) => App.shikigami.getTalentStep(talent) });
  addGrowthOwner(SkgmType.Hongmeng, { star: (card) => App.shikigami.getHongmengGrade(card) });
  addGrowthOwner(SkgmType.Infusion, { star: (treasure) => App.shikigami.getSkgZhuLingGrade(treasure) });
  // Parts of the royal soul, like the artifact pieces below, name the event that belongs to their
  // own records and not the one of the cards.
  addGrowthOwner(SkgmType.RoyalPart, {
    events: [GEvent.SKGM_ROYAL_SOUL],
    star: (part) => App.shikigami.getRSPGBySontype(part),
  });
  addGrowthOwner(SkgmType.Artifact, {
    events: [GEvent.UPDATE_SHIKIG_ARTIFA],
    star: (piece) => App.shikigami.getSuitStarByType(piece),
  });
}
