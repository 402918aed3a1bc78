import { ticker } from "@/engine";
import { singleton } from "../utils/singleton";
import { BgmSoundInfo } from "./BgmSoundInfo";
import { EffSoundInfo } from "./EffSoundInfo";
import { SoundIds } from "./SoundIds";
import { loadSoundSettings, saveSoundSettings, toVolume } from "./soundSettings";

const CLICKS = /^click_/;

/** Plays effect sounds and one piece of music at a time. What is switched off is not even loaded. */
export class SoundManager {
  private readonly settings = loadSoundSettings();
  private readonly effects = new Map<string, EffSoundInfo>();
  private music?: BgmSoundInfo;
  private voice?: EffSoundInfo;
  private click?: { effect: EffSoundInfo; at: number };

  static get instance(): SoundManager {
    return singleton(SoundManager);
  }

  get bgmOpen(): boolean {
    return this.settings.bgmOpen;
  }

  set bgmOpen(open: boolean) {
    this.settings.bgmOpen = open;
    if (open) this.music?.play();
    else this.music?.stop();
  }

  get effOpen(): boolean {
    return this.settings.effOpen;
  }

  set effOpen(open: boolean) {
    this.settings.effOpen = open;
    if (open) return;
    for (const effect of this.effects.values()) effect.stop();
  }

  /** A percentage. */
  get bgmVolume(): number {
    return this.settings.bgmVolume;
  }

  set bgmVolume(percent: number) {
    this.settings.bgmVolume = toVolume(percent);
    if (this.music) this.music.volume = this.bgmVolume;
  }

  /** A percentage. */
  get effVolume(): number {
    return this.settings.effVolume;
  }

  set effVolume(percent: number) {
    this.settings.effVolume = toVolume(percent);
    for (const effect of this.effects.values()) effect.volume = this.effVolume;
  }

  /**
   * @param repeat Plays alongside earlier plays of the same sound instead of restarting it.
   * @param isVoice Cuts off the last voice line, so that two never talk at once.
   */
  playEff(name: string, loops = 1, repeat = false, isVoice = false): void {
    if (!this.effOpen) return;
    const effect = this.effects.get(name) ?? new EffSoundInfo(name);
    this.effects.set(name, effect);
    if (isVoice) {
      this.voice?.stop();
      this.voice = effect;
    }
    if (CLICKS.test(name) && !this.replaceClick(effect)) return;
    effect.volume = this.effVolume;
    effect.play(loops, repeat);
  }

  stopEff(name: string): void {
    this.effects.get(name)?.stop();
  }

  /** Changes the music. While music is off the choice is kept, and heard once it is switched on. */
  playBgm(name: string): void {
    if (this.music?.name === name) return;
    this.stopBgm();
    this.music = new BgmSoundInfo(name);
    this.music.volume = this.bgmVolume;
    if (this.bgmOpen) this.music.play();
  }

  stopBgm(): void {
    this.music?.fadeAway();
    this.music = undefined;
  }

  saveConfigData(): void {
    saveSoundSettings(this.settings);
  }

  /** A tap clicks once: the usual click gives way to the one that a handler chooses, before or after it. */
  private replaceClick(effect: EffSoundInfo): boolean {
    const sounding = this.click?.at === ticker.now ? this.click.effect : undefined;
    if (sounding && effect.name === SoundIds.click_2) return false;
    sounding?.stop();
    this.click = { effect, at: ticker.now };
    return true;
  }
}
