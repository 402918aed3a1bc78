import { audioContext, whenAudioUnlocks } from "./audioContext";

/** A fight plays several sounds a second, and making and wiring a volume control is half the cost of each. */
const spareGains: GainNode[] = [];

function takeGain(context: AudioContext): GainNode {
  const spare = spareGains.pop();
  if (spare?.context === context) return spare;
  const gain = new GainNode(context);
  gain.connect(context.destination);
  return gain;
}

/** One playback of a loaded sound. */
export class SoundChannel {
  /** Called when the last play ends by itself, not after `stop`. */
  onComplete?: () => void;

  private level = 1;
  private nodes?: { source: AudioBufferSourceNode; gain: GainNode };
  private stopWaiting?: () => void;
  private isOver = false;

  /** @param loops How often to play; 0 or less plays without end. */
  constructor(
    private readonly sound: AudioBuffer,
    private readonly loops = 1,
  ) {
    const context = audioContext();
    if (loops <= 0 && !context) {
      this.stopWaiting = whenAudioUnlocks((unlocked) => this.start(unlocked));
    } else if (context && (loops <= 0 || context.state === "running")) {
      this.start(context);
    } else {
      // A short sound that cannot be heard now is dropped, or all of them would burst out together later.
      queueMicrotask(() => this.finish());
    }
  }

  /** From 0 to 1; it can be tweened. */
  get volume(): number {
    return this.level;
  }

  set volume(volume: number) {
    if (volume === this.level) return;
    this.level = volume;
    if (this.nodes) this.nodes.gain.gain.value = volume;
  }

  stop(): void {
    this.isOver = true;
    this.stopWaiting?.();
    if (!this.nodes) return;
    this.nodes.source.stop();
    this.nodes.source.disconnect();
    spareGains.push(this.nodes.gain);
    this.nodes = undefined;
  }

  private start(context: AudioContext): void {
    const source = new AudioBufferSourceNode(context, { buffer: this.sound, loop: this.loops !== 1 });
    const gain = takeGain(context);
    gain.gain.value = this.level;
    source.connect(gain);
    source.onended = () => this.finish();
    source.start();
    if (this.loops > 1) source.stop(context.currentTime + this.sound.duration * this.loops);
    this.nodes = { source, gain };
  }

  private finish(): void {
    if (this.isOver) return;
    this.stop();
    this.onComplete?.();
  }
}
