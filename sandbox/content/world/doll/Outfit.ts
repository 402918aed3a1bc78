import type { Coiffure } from "./coiffure";
import type { Headdress } from "./headdress";

/** The colours and the cut of one suit of clothes. Both sexes wear it, each in their own fashion. */
export interface Outfit {
  robe: number;
  /** Collar, cuffs and hem. */
  trim: number;
  sash: number;
  hair: number;
  eyes: number;
  /** The metal of a breastplate and of shoulder plates. */
  plates?: number;
  cape?: number;
  headdress?: Headdress;
  /** Of a girl. Two buns, unless it says otherwise. */
  coiffure?: Coiffure;
  /** The colour of an old man's beard and brows. */
  beard?: number;
  /** What differs when a girl wears it. */
  hers?: Partial<Omit<Outfit, "hers">>;
}

export interface Doll {
  girl: boolean;
  outfit: Outfit;
}
