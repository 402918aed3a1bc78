import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { singleton } from "@/core/utils/singleton";
import { type PartsOf, Tween } from "@/engine";
import type { MapData } from "../map/MapData";
import { sceneTypes } from "../scene/sceneTypes";
import { mapNameSkin } from "./MapName.skin";
import { getMapNameById } from "./mapArt";

const PLACES = { usual: { top: 100, left: 50 }, low: { top: 140, left: 20 } };
const BAR_FADE_MS = 200;
/** Shows that wait for the bars must see at once that these are going. */
const GOING = 0.95;

/** Announces the name of the map just entered, while the bars step back. */
export class MapName extends BaseUI<PartsOf<typeof mapNameSkin>> {
  constructor() {
    super("MapName", mapNameSkin);
    this.touchEnabled = this.touchChildren = false;
    this.parts.mc_group.on("complete", this.finish, this);
  }

  static show({ nameicon, type }: MapData): void {
    const place = sceneTypes.find(type)?.mapName ?? "usual";
    if (nameicon && place !== "none") singleton(MapName).play(nameicon, place);
  }

  private play(nameicon: string, place: keyof typeof PLACES): void {
    this.set(PLACES[place]);
    this.parts.nameImg.source = getMapNameById(nameicon);
    App.layer.barLayer.alpha = GOING;
    fadeBars(0);
    // Beneath a screen that the player has opened meanwhile.
    App.layer.uiLayer.addChildAt(this, 0);
    this.parts.mc_group.play();
  }

  private finish(): void {
    fadeBars(1);
    this.parts.nameImg.source = "";
    this.removeFromParent();
  }
}

function fadeBars(alpha: number): void {
  Tween.removeTweens(App.layer.barLayer);
  Tween.get(App.layer.barLayer).to({ alpha }, BAR_FADE_MS);
}
