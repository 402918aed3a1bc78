/*
 * Holds the way to the suits' tab, and the link that leads there from the card systems that supply
 * members.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import type { PageLink } from "@/advance/shared/pageLinks";
import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { FetterPlace } from "../fetters/fetterPlaces";
import { TURN_SUIT_SWITCH } from "./protocol";
import { SuitManager } from "./SuitManager";
import { MEMBER_TYPES } from "./SuitState";

export const openTurnSuits = (): void => void App.ui.open("FettersFrame", FetterPlace.TurnSuit);

/** From the systems whose cards make up the suits to the suits. */
export const turnSuitLink: PageLink = {
  page: (cards) => (cards === App.fashion ? "cards" : "grade"),
  label: "turnsuit_title",
  picture: advanceArt("suit"),
  // The system's card type must be among 153, 159 and 156, and the switch open.
  shown: ({ system }) => MEMBER_TYPES.includes(system.types.card) && isopen(TURN_SUIT_SWITCH, false),
  open: openTurnSuits,
  redDot: () => App.turnSuits.anyDot(),
  // A getter, so the list is built when asked for and not when this module loads, before other
  // features may have registered.
  get events() {
    return SuitManager.instance.events;
  },
};
