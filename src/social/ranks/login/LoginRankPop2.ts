/*
 * Shows up to three leaders on a podium, the first in the middle and highest. The three items are
 * built together with the skin and start hidden. The base class hands over the leaders sorted by
 * place, and `showPlaces` fills one item for each, so a step that nobody holds stays out of sight.
 */
import { Component, column, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, insetPanel, spacing } from "@/widgets/theme";
import { personHead } from "../../people/personHead";
import { ownLine } from "../kit/OwnLine";
import { placeMark } from "../kit/PlaceMark";
import type { LoginPlace } from "../protocol";
import { LoginRankPop } from "./LoginRankPop";
import { loginPlaceName } from "./loginPlaceName";

const WIDTH = 136;
/** How high each place stands on the podium. */
const STEPS = [44, 20, 0];

const itemSkin = skin("LoginRankItem2", () => {
  const place = placeMark();
  const head = personHead({ size: 60 });
  const nameTxt = bodyText({ textAlign: "center", bold: true });
  const step = insetPanel({ width: WIDTH }, place, nameTxt);
  return {
    root: column({ width: WIDTH, gap: spacing.xs, align: "center" }, head, step),
    parts: { step, place, head, nameTxt },
  };
});

/** One of the leaders, on a podium. */
class LoginRankItem2 extends Component<PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
    // `setData` makes the item visible, so with two leaders the third item never appears.
    this.visible = false;
  }

  setData(leader: LoginPlace): void {
    const { place, head, nameTxt } = this.parts;
    const { u: uid, x: sex, f: hfrm, h, v: svip } = leader;
    this.visible = true;
    place.place = leader.r;
    head.player = { uid, sex, hfrm, head: h, svip };
    nameTxt.text = loginPlaceName(leader);
  }
}

const popSkin = skin("LoginRankPop2", () => {
  // The cast tells the compiler that there are three items, which holds only while `STEPS` has
  // three heights.
  const [first, second, third] = STEPS.map((height) => {
    const item = new LoginRankItem2();
    // The least heights come to 154, 130 and 110 for the first, second and third place.
    item.parts.step.minHeight = 110 + height;
    return item;
  }) as [LoginRankItem2, LoginRankItem2, LoginRankItem2];
  const own = ownLine();
  // From left to right stand second, first and third. Aligning at the end puts them on a common
  // floor, so the heights differ at the top.
  const podium = row({ gap: spacing.sm, align: "end", justify: "center" }, second, first, third);
  const frameGroup = popGroup(undefined, podium, own);
  return { root: frameGroup, parts: { frameGroup, places: [first, second, third], own } };
});

/** The leaders on a podium. */
export class LoginRankPop2 extends LoginRankPop<PartsOf<typeof popSkin>> {
  constructor() {
    super("LoginRankPop2", popSkin);
  }

  protected override showPlaces(places: readonly LoginPlace[]): void {
    // The position in the sorted array picks the item, and an entry past the third finds none and
    // is dropped.
    for (const [index, place] of places.entries()) this.parts.places[index]?.setData(place);
  }
}
