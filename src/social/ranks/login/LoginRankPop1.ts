/*
 * Shows the leaders as rows, one below the other, with the player's own line under them. The base
 * class sets the title, fills the own line and hands over the leaders sorted by place;
 * `showPlaces` gives them to the list, whose renderer fills a row from each.
 */
import { list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, rowPlate, spacing } from "@/widgets/theme";
import { personHead } from "../../people/personHead";
import { ownLine } from "../kit/OwnLine";
import { placeMark } from "../kit/PlaceMark";
import type { LoginPlace } from "../protocol";
import { LoginRankPop } from "./LoginRankPop";
import { loginPlaceName } from "./loginPlaceName";

const itemSkin = skin("LoginRankItem1", () => {
  const place = placeMark();
  const head = personHead({ size: 60 });
  const nameTxt = bodyText({ flex: 1, bold: true });
  return { root: rowPlate({ gap: spacing.md }, place, head, nameTxt), parts: { place, head, nameTxt } };
});

/** One of the leaders, in a list. */
class LoginRankItem1 extends BaseItemRenderer<LoginPlace, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override dataChanged(leader: LoginPlace): void {
    const { place, head, nameTxt } = this.parts;
    // The message's short keys get the names that the head expects. `u` and `h` are optional in
    // the message, so both may be undefined here.
    const { u: uid, x: sex, f: hfrm, h, v: svip } = leader;
    place.place = leader.r;
    head.player = { uid, sex, hfrm, head: h, svip };
    nameTxt.text = loginPlaceName(leader);
  }
}

const popSkin = skin("LoginRankPop1", () => {
  const places = list({ renderer: LoginRankItem1, gap: spacing.sm });
  const own = ownLine();
  // The group starts without a title, as the title depends on the list's key, which the base class
  // reads in `initData`.
  const frameGroup = popGroup(undefined, places, own);
  return { root: frameGroup, parts: { frameGroup, places, own } };
});

/** The leaders one below the other. */
export class LoginRankPop1 extends LoginRankPop<PartsOf<typeof popSkin>> {
  constructor() {
    super("LoginRankPop1", popSkin);
  }

  protected override showPlaces(places: readonly LoginPlace[]): void {
    this.parts.places.items = places;
  }
}
