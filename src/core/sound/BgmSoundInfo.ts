import { resources, type SoundChannel, Tween } from "@/engine";
import { IconManager } from "../resources/IconManager";
import { EffSoundInfo } from "./EffSoundInfo";

const FADE_MS = 500;

/** Plays one piece of music, without end and never twice at once. */
export class BgmSoundInfo extends EffSoundInfo {
  override play(): void {
    if (this.channels.size === 0) super.play();
  }

  /** Fades the music out, and lets its samples go: decoded music is large. A later `play` starts afresh. */
  fadeAway(): void {
    this.isplay = false;
    for (const channel of this.channels) this.soundFadeout(channel, 0, true);
    this.channels.clear();
    this.sound = undefined;
    resources.release(IconManager.getSoundByName(this.name));
  }

  /** @param volume From 0 to 1. */
  soundFadeout(channel: SoundChannel, volume: number, stop: boolean): void {
    Tween.removeTweens(channel);
    Tween.get(channel)
      .to({ volume }, FADE_MS)
      .call(() => this.fadeoutOver(channel, stop));
  }

  fadeoutOver(channel: SoundChannel, stop: boolean): void {
    Tween.removeTweens(channel);
    if (!stop) return;
    channel.stop();
    this.channels.delete(channel);
  }
}
