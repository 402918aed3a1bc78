/*
 * Fills the star page, on which the player picks a position and is offered the next level of that
 * star. The selection in the positions list is the only state: the position getter reads it,
 * offerOf prices that star, and a change of selection runs updateView again. showPositions, in
 * contrast, lists the stars of all positions, each with its own level and red dot.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { List } from "@/engine";
import type { Discipline } from "../../model/college";
import { GuildRequest } from "../../model/protocol";
import { collegeBall } from "../collegeArt";
import { isOpen } from "../redPoints";
import { CollegePage, POSITIONS, slotOf, starCost, starLevel, starRow, starVerdict } from "../rules";
import { BaseCollegePage, type CollegeOffer } from "./BaseCollegePage";
import type { FamilyCollegeCard } from "./FamilyCollegeCard";

/** The stars of a discipline, of which the player raises whichever is selected. */
export class FamilyCollegeStar extends BaseCollegePage {
  constructor(cards: List<Discipline, FamilyCollegeCard>) {
    super("FamilyCollegeStar", CollegePage.Stars, cards);
    // Without this the cost and verdict would stay those of the star selected before.
    this.addEnginEvent(this.parts.positions, "change", this.updateView);
  }

  protected override get position(): number {
    // Turns the list's index from 0 into a position from 1: index 4 is position 5. With nothing
    // selected the index is -1, which is raised to 0 and so gives position 1.
    return Math.max(0, this.parts.positions.selectedIndex) + 1;
  }

  protected override updateView(): void {
    super.updateView();
    // Follows the base update, so that hiding the button has the last word.
    this.parts.attrBtn.visible = false;
  }

  protected override showPositions(discipline: Discipline): void {
    // A red dot needs an open discipline as well as a good verdict, so a locked one shows none
    // even if the goods are at hand.
    this.parts.positions.items = POSITIONS.map((each) => ({
      slot: slotOf(discipline, each),
      ball: collegeBall("star", each),
      level: starLevel(discipline, each),
      isRed: isOpen(discipline) && starVerdict(discipline, each, countHeld).ok,
    }));
  }

  protected override offerOf(discipline: Discipline): CollegeOffer | string | undefined {
    const { position } = this;
    const row = starRow(discipline, position);
    const level = starLevel(discipline, position);
    if (!row || level >= row.maxgrade) return undefined;
    // As p1 goes through Number, a row that lacks it compares with NaN and holds nothing back.
    if (discipline.advance < Number(row.p1)) return Language.getString("familycollege06", row.p1 ?? 0);
    return {
      label: "familycollege05",
      cost: starCost(row, level),
      verdict: starVerdict(discipline, position, countHeld),
      // The position is read when the offer is made, so the request names the star whose cost was
      // shown, along with the subtype.
      send: () => App.socket.sendArgs(GuildRequest.collegeStar, discipline.subtype, position),
    };
  }
}
