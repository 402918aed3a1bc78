import { App } from "@/core/App";
import { Component, column, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { headView } from "@/widgets/names/BaseHeadView";
import { bodyText, insetPanel, spacing } from "@/widgets/theme";
import { ownLine } from "../kit/OwnLine";
import { placeMark } from "../kit/PlaceMark";
import type { LoginPlace } from "../protocol";
import { LoginRankPop } from "./LoginRankPop";
import { loginPlaceName } from "./loginPlaceName";

const HEAD = 60;
const WIDTH = 136;
/** How high each place stands on the podium. */
const STEPS = [44, 20, 0];

const itemSkin = skin("LoginRankItem2", () => {
  const place = placeMark();
  const head = headView({ size: HEAD });
  const nameTxt = bodyText({ textAlign: "center", bold: true });
  const step = insetPanel({ width: WIDTH }, place, nameTxt);
  return {
    root: column({ width: WIDTH, gap: spacing.xs, align: "center" }, head, step),
    parts: { step, place, head, nameTxt },
  };
});

/** One of the leaders, on a podium. */
class LoginRankItem2 extends Component<PartsOf<typeof itemSkin>> {
  private uid = 0;

  constructor() {
    super(itemSkin);
    this.visible = false;
    this.parts.head.on("tap", () => this.uid && App.chat.showPlayerInfoByUid(this.uid));
  }

  setData(leader: LoginPlace): void {
    const { place, head, nameTxt } = this.parts;
    this.uid = leader.u ?? 0;
    this.visible = true;
    place.place = leader.r;
    head.setData(leader.x, leader.f, leader.h, 0, leader.v, HEAD);
    nameTxt.text = loginPlaceName(leader);
  }
}

const popSkin = skin("LoginRankPop2", () => {
  const [first, second, third] = STEPS.map((height) => {
    const item = new LoginRankItem2();
    item.parts.step.minHeight = 110 + height;
    return item;
  }) as [LoginRankItem2, LoginRankItem2, LoginRankItem2];
  const own = ownLine();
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
    for (const [index, place] of places.entries()) this.parts.places[index]?.setData(place);
  }
}
