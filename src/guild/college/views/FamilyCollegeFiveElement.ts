/*
 * Fills the element page: a bones model of the player, a ring of element balls, and the offer to
 * raise the one element that is due. showPositions and offerOf both ask nextElement, so the
 * element handed to the ring as next is also the one that is priced and judged. The constructor
 * adapts the parts inherited from the base page once; after that the two overrides work from
 * whichever discipline they are given.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { rebirthFigure } from "@/cultivation/turnup/turnupArt";
import { group, type List } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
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
import { ElementRing } from "./ElementRing";
import type { FamilyCollegeCard } from "./FamilyCollegeCard";

const RING_PLACE = { horizontalCenter: 0, top: 172 };
/** Where his feet are. A model is placed by its origin, and its size says nothing of that. */
const HERO_PLACE = { horizontalCenter: 0, top: 200, width: 0, height: 0 };
const HERO_SCALE = { scaleX: 0.36, scaleY: 0.36 };
const POWER_TOP = 282;

/** The elements of a discipline, which rise in turn round the hero. The next one is in front. */
export class FamilyCollegeFiveElement extends BaseCollegePage {
  private readonly ring = new ElementRing().set(RING_PLACE);

  constructor(cards: List<Discipline, FamilyCollegeCard>) {
    super("FamilyCollegeFiveElement", CollegePage.Elements, cards);
    const { stage, emblem, positions, power } = this.parts;
    // The model name is the rebirth figure followed directly by the sex. It is read once, so a
    // page that is already built keeps its figure if the grade changes.
    const model = `${rebirthFigure(App.player.revolveLifeInfo.grade)}${App.playerVo.sex}`;
    emblem.visible = positions.visible = false;
    power.top = POWER_TOP;
    // Added before the ring, which therefore lies above the hero on the stage.
    stage.addChild(group(HERO_PLACE, new BonesDisplay(IconManager.getBonesFigure(model)).set(HERO_SCALE)));
    stage.addChild(this.ring);
  }

  protected override showPositions(discipline: Discipline): void {
    // isRed is fixed at false here, whereas the star page works it out for each position.
    const elements = POSITIONS.map((position) => ({
      slot: slotOf(discipline, position),
      ball: collegeBall("element", position),
      level: elementLevel(discipline, position),
      isRed: false,
    }));
    this.ring.show(elements, nextElement(discipline));
  }

  /**
   * Gives undefined when there is nothing left to raise, a text when the discipline's advance is
   * too low, and otherwise the offer. With a maxgrade of 10, level 10 gives undefined; with p1 at
   * 3, advance 2 gives the text with 3 in it.
   */
  protected override offerOf(discipline: Discipline): CollegeOffer | string | undefined {
    const next = nextElement(discipline);
    const row = elementRow(discipline, next);
    const level = elementLevel(discipline, next);
    if (!row || level >= row.maxgrade) return undefined;
    // A row without p1 sets no bar: Number(undefined) is NaN, and a comparison with NaN is false.
    if (discipline.advance < Number(row.p1)) return Language.getString("familycollege06", row.p1 ?? 0);
    return {
      label: "familycollege01",
      cost: elementCost(row, level),
      verdict: elementVerdict(discipline, countHeld),
      // Only the subtype is sent; the request does not say which element is meant.
      send: () => App.socket.sendArgs(GuildRequest.collegeElement, discipline.subtype),
    };
  }
}
