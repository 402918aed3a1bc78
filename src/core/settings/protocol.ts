import { push, request } from "@/core/net/messages";

export const DisplayQuality = { Low: 1, Middle: 2, High: 3 } as const;
export type DisplayQuality = (typeof DisplayQuality)[keyof typeof DisplayQuality];

/** The settings that the server keeps. The switches are 0 or 1. */
export interface GameSettings {
  /** The display quality. */
  qua?: number;
  /** Automatic phantom-god play. */
  autophd?: number;
  /** Automatic shikigami skills. */
  autoskgm?: number;
  /** Automatic main tasks. */
  autotask?: number;
  /** The official account is followed. */
  focusOa?: number;
}

export const SettingsPush = {
  stored: push<GameSettings>(989),
};

export const SettingsRequest = {
  save: request<[null, null, null, settings: GameSettings]>(30117),
};
