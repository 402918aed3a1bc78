import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { XY } from "@/core/utils/GMath";
import { group, image, type PartsOf, skin, Tween } from "@/engine";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureBattleView } from "@/world/avatar/figures/FigureBattleView";
import { CAVE, PATH_Y } from "../pictures";
import { SecretAreaBoxItem } from "./SecretAreaBoxItem";

const HERO_X = 150;
const HERO_SCALE = 1.76;
const BOX_X = 300;
/** From one box to the next. */
const PITCH = 220;
const IN_SIGHT = 3;
const WALK_MS = 900;
/** The cave repeats itself. A walk may lead on into the third of these stretches. */
const STRETCHES = [0, 1, 2];
/** Where what a box holds leaves it, above its foot. */
const LID = 90;

const waySkin = skin("SecretAreaWay", () => {
  const stretches = STRETCHES.map((place) => image("secret_area_cave_jpg", { x: place * CAVE.width, y: 0, ...CAVE }));
  const caveGroup = group({ x: 0, y: 0 }, ...stretches);
  const boxGroup = group({ x: 0, y: PATH_Y });
  return { root: group(caveGroup, boxGroup), parts: { caveGroup, boxGroup } };
});

/** The way through the cave. The player walks from box to box. */
export class SecretAreaWay extends BaseUI<PartsOf<typeof waySkin>> {
  private readonly hero = this.addChild(new FigureBattleView().set({ x: HERO_X, y: PATH_Y, includeInLayout: false }));
  private boxes: SecretAreaBoxItem[] = [];
  private place = 0;

  constructor() {
    super("SecretAreaWay", waySkin);
    this.touchChildren = false;
  }

  /** @param place The number of the box to open next. */
  begin(place: number): void {
    this.place = place;
    const look = { ...App.player.model, sex: App.playerVo.sex };
    FigureUtils.updateAvatar(look, this.hero, HidePart.Mount);
    this.hero.scale = HERO_SCALE;
    while (this.boxes.length < IN_SIGHT) this.addBox();
  }

  /** Answers from where on the page its prizes fly. */
  openBox(): XY {
    this.boxes[0]?.showOpenEff();
    this.hero.setAction(AvatarConsts.ACTION_ATTACK);
    return { x: BOX_X, y: PATH_Y - LID };
  }

  /** Goes on to the next box. */
  walk(arrived: () => void): void {
    const { caveGroup, boxGroup } = this.parts;
    this.hero.setAction(AvatarConsts.ACTION_WALK);
    this.addBox();
    Tween.get(caveGroup).to({ x: caveGroup.x - PITCH }, WALK_MS);
    Tween.get(boxGroup)
      .to({ x: -PITCH }, WALK_MS)
      .call(() => {
        this.boxes.shift()?.dispose();
        this.place++;
        boxGroup.x = 0;
        caveGroup.x %= CAVE.width;
        for (const [index, box] of this.boxes.entries()) box.x = BOX_X + PITCH * index;
        this.hero.setAction(AvatarConsts.ACTION_STAND);
        arrived();
      });
  }

  private addBox(): void {
    const index = this.boxes.length;
    const box = new SecretAreaBoxItem(this.place + index).set({ x: BOX_X + PITCH * index, y: 0 });
    this.boxes.push(this.parts.boxGroup.addChild(box));
  }
}
