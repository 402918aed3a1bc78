/*
 * Colours for Athena's doll; `athenaSheets` adds gold plates before drawing her.
 */
import type { FairyArt } from "../../fairy/finding/looks";

export const ATHENA_OUTFIT: FairyArt["outfit"] = {
  robe: 0xfdf6e4,
  trim: 0xe8b040,
  sash: 0x7a5cd0,
  hair: 0xb88a4c,
  eyes: 0x5a8ad8,
  cape: 0x8a6ae0,
  headdress: { shape: "winged", color: 0xffe08a, accent: 0xffffff },
};
