import { CardPage } from "@/advance/shared/CardPage";

/** The tabs of the children's frame. The family takes the place of a grade track. */
export const ChildPage = {
  Family: CardPage.Grade,
  Cards: CardPage.Cards,
  Fetters: CardPage.Fetters,
  Weapons: 3,
  Wings: 4,
} as const;
