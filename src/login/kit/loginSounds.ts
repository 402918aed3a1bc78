import { loadFightManifest, loadMainGroup } from "@/core/resources/loadMainGroup";
import { SoundIds } from "@/core/sound/SoundIds";
import { loadSoundSettings } from "@/core/sound/soundSettings";
import { Button, resources, SoundChannel } from "@/engine";

const MUSIC = `${SoundIds.BGM_1}_mp3`;
const CLICK = `${SoundIds.click_1}_mp3`;
const SECOND_CLICK = `${SoundIds.click_3}_mp3`;

let bgSoundHandler: SoundChannel | undefined;
let isOn = false;

/** A sound that has not arrived is not waited for. */
function play(name: string, percent: number, loops: number): SoundChannel | undefined {
  const sound = resources.get(name, "sound");
  return sound && Object.assign(new SoundChannel(sound, loops), { volume: percent / 100 });
}

/** The sounds are the game's own. */
async function load(name: string): Promise<void> {
  await loadFightManifest();
  await resources.load(name);
}

function click(name: string): void {
  const { effOpen, effVolume } = loadSoundSettings();
  if (effOpen) play(name, effVolume, 1);
}

/** Music and clicks of the server and role screens, until the main part brings its sound manager. */
export const loginSounds = {
  async start(): Promise<void> {
    if (isOn) return;
    isOn = true;
    Button.clickSound = () => click(CLICK);
    const { bgmOpen, bgmVolume } = loadSoundSettings();
    await Promise.allSettled([CLICK, SECOND_CLICK].map(load));
    if (!bgmOpen) return;
    // On a slow line the player would pay for the music with a later first fight.
    await loadMainGroup().catch(() => {});
    if (!isOn) return;
    await load(MUSIC).catch(() => {});
    if (isOn) bgSoundHandler = play(MUSIC, bgmVolume, 0);
  },

  playSecondClick: (): void => click(SECOND_CLICK),

  stop(): void {
    isOn = false;
    bgSoundHandler?.stop();
  },
};
