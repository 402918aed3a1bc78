import { missingAssets, resources, retryLater, SoundChannel } from "@/engine";
import { vyr } from "../log/vyr";
import { IconManager } from "../resources/IconManager";

/** Plays one sound: loads its file on first use, and keeps the channels it started. */
export class EffSoundInfo {
  /** Whether playing is wanted; a sound that is still loading plays on arrival only if so. */
  isplay = false;

  protected readonly channels = new Set<SoundChannel>();
  protected sound?: AudioBuffer;
  /** Stays set for a while after a failure, so that not every blow asks for the file again. */
  protected loading = false;
  private failures = 0;
  private level = 1;
  private loops = 0;
  private repeat = false;

  constructor(readonly name: string) {}

  /** A percentage. */
  get volume(): number {
    return this.level * 100;
  }

  set volume(percent: number) {
    this.level = percent / 100;
    this.updateSoundVolme();
  }

  /**
   * @param loops How often to play; 0 plays without end.
   * @param repeat Plays alongside the running channels instead of replacing them.
   */
  play(loops = 0, repeat = false): void {
    this.isplay = true;
    this.loops = loops;
    this.repeat = repeat;
    if (!this.sound) {
      void this.loadSound();
      return;
    }
    if (!repeat) this.stopAllSound();
    const channel = new SoundChannel(this.sound, loops);
    channel.volume = this.level;
    channel.onComplete = () => this.channels.delete(channel);
    this.channels.add(channel);
  }

  stop(): void {
    this.isplay = false;
    this.stopAllSound();
  }

  stopAllSound(): void {
    for (const channel of this.channels) channel.stop();
    this.channels.clear();
  }

  updateSoundVolme(): void {
    for (const channel of this.channels) channel.volume = this.level;
  }

  async loadSound(): Promise<void> {
    if (this.loading || !this.name) return;
    this.loading = true;
    try {
      this.sound = await resources.load(IconManager.getSoundByName(this.name), "sound");
    } catch {
      vyr.log(`加载声音失败：${this.name}`);
      missingAssets.report("sound", this.name);
      retryLater(++this.failures, () => {
        this.loading = false;
        if (this.isplay && this.loops === 0) void this.loadSound();
      });
      return;
    }
    this.loading = false;
    if (this.isplay) this.play(this.loops, this.repeat);
  }
}
