export { SoundChannel } from "./SoundChannel";
