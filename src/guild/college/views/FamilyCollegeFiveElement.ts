import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { List } from "@/engine";
import type { Discipline } from "../../model/college";
import { GuildRequest } from "../../model/protocol";
import { collegeBall } from "../collegeArt";
import {
  CollegePage,
  elementCost,
  elementLevel,
  elementRow,
  elementVerdict,
  nextElement,
  POSITIONS,
  slotOf,
} from "../rules";
import { BaseCollegePage, type CollegeOffer } from "./BaseCollegePage";
import type { FamilyCollegeCard } from "./FamilyCollegeCard";

/** The elements of a discipline, which rise in turn. The next one is marked. */
export class FamilyCollegeFiveElement extends BaseCollegePage {
  constructor(cards: List<Discipline, FamilyCollegeCard>) {
    super("FamilyCollegeFiveElement", CollegePage.Elements, cards);
    this.parts.positions.touchChildren = false;
  }

  protected override offerOf(discipline: Discipline): CollegeOffer | string | undefined {
    const next = nextElement(discipline);
    const elements = POSITIONS.map((position) => ({
      slot: slotOf(discipline, position),
      ball: collegeBall("element", position),
      level: elementLevel(discipline, position),
      isRed: false,
    }));
    this.parts.positions.set({ items: elements, selectedIndex: next - 1 });
    const row = elementRow(discipline, next);
    const level = elementLevel(discipline, next);
    if (!row || level >= row.maxgrade) return undefined;
    if (discipline.advance < Number(row.p1)) return Language.getString("familycollege06", row.p1 ?? 0);
    return {
      label: "familycollege01",
      cost: elementCost(row, level),
      verdict: elementVerdict(discipline, countHeld),
      send: () => App.socket.sendArgs(GuildRequest.collegeElement, discipline.subtype),
    };
  }
}
