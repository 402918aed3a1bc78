import { iconPath } from "@/core/resources/iconPath";

export const timeArt = {
  /** By world: the portal on the door's page. */
  portal: iconPath("timeplay/portal"),
  /** By world: the dial with its three sectors. */
  dial: iconPath("timeplay/dial"),
  output: iconPath("timeplay/output")("1"),
  up: iconPath("timeplay/up")("1"),
  moon: iconPath("timeplay/moon")("1"),
  album: iconPath("timeplay/album")("1"),
  secret: iconPath("timeplay/secret")("1"),
};

export const DIAL_SIZE = 460;
export const PORTAL_SIZE = 300;

/** The landscape of a world. */
export const worldScenery = (world: number): string => `time_world_${world}`;
