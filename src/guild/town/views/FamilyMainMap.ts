import { Group, image } from "@/engine";
import { BUILDING_NAMES } from "../buildings";
import { FamilyBaseBtn } from "./FamilyBaseBtn";

const HEIGHT = 756;
/** A tall screen stretches the town by steps. Each makes room for so many pixels of height, and widens it on both sides. */
const STEP = 24;
const MOST_STEPS = 8;
const WIDTH = { least: 590, perStep: 32 };
const LEFT = { least: 20, perStep: 12 };

/** The ground of the guild town with its seven buildings. */
export class FamilyMainMap extends Group {
  private readonly ground = image("guild_town_jpg");
  private readonly buildings = BUILDING_NAMES.map((name) => new FamilyBaseBtn(name));
  private readonly town = new Group();

  constructor() {
    super();
    this.addChild(this.ground);
    this.addChild(this.town);
    // What a building says lies over its neighbours' names.
    for (const building of this.buildings.filter(({ words }) => !words)) this.town.addChild(building);
    for (const building of this.buildings.filter(({ words }) => words)) this.town.addChild(building);
    this.fit(HEIGHT);
  }

  /** Fills a view of that height. */
  fit(height: number): void {
    const step = Math.min(MOST_STEPS, Math.max(0, Math.floor((height - HEIGHT) / STEP)));
    this.ground.set({ width: WIDTH.least + WIDTH.perStep * step, height: Math.max(HEIGHT, height) });
    this.town.x = LEFT.least + LEFT.perStep * step;
    for (const building of this.buildings) building.update(step);
  }
}
