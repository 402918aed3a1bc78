/** What the login part has learned and gives to the main part. */
export interface Handover {
  /** The game server's address. */
  ip: string;
  port: number;
  uid: number;
  loginKey: string;
  chatKey: string;
  openId?: string;
  /** The chosen server: its id, name and number. */
  serverData?: { id: number; an: string; aid: number };
  /** Set once the player is past the opening scene. */
  newbie?: number;
  /** The role was created a moment ago. */
  isNew?: boolean;
  wacts?: number | string;
  /** Told how much of the main part is ready, from 0 to 1. */
  onProgress?(fraction: number): void;
}
