/*
 * Puts the gate into the avatar layer and starts its clip; while it still has a parent, another
 * `show` changes nothing.
 */
import { GApp } from "@/core/GApp";
import { MovieEffect } from "@/widgets/effects/MovieEffect";
import { mapEffectNames } from "./mapArt";

/** A whirling gate on the ground. */
export class PortalGateView extends MovieEffect {
  show(): void {
    if (this.parent) return;
    GApp.avatarLayer.addEffect(this, true);
    this.play(mapEffectNames.CHUANG_SONG_MEN);
  }
}
