type Waveform = "sine" | "triangle" | "noise";

/** One partial of a sound: a wave with a quick rise and an exponential fall. Times are seconds, pitches hertz. */
export interface Voice {
  wave: Waveform;
  start: number;
  duration: number;
  /** For noise, the middle of the band that is let through. */
  pitch: number;
  /** The pitch that the voice slides to by its end. */
  endPitch?: number;
  gain: number;
  attack?: number;
  /** The depth of a slow waver in pitch, as a fraction of it. */
  vibrato?: number;
  /** Holds its level like a blown note instead of dying away like a struck one. */
  sustained?: boolean;
}

/** What a sound recipe yields. It is plain data, so the build can cache it by its hash. */
export interface Sound {
  voices: Voice[];
  /** The loudest sample, from 0 to 1. */
  level: number;
  /** How much of a hall's echo is mixed in, from 0 to 1. */
  reverb?: number;
  /** The length of a loop. What rings on past its end is folded into its start. */
  loop?: number;
}
