/** The name of a picture of the result frames. */
export const resultArt = (name: string): string => `results_json.results_${name}_png`;

export interface ResultLook {
  title: string;
  /** The ornament behind the title, and the band behind the content. */
  crest: string;
  band: string;
  /** Rays and a burst come with the title. */
  radiant: boolean;
}

const BRIGHT = { crest: resultArt("crest_win"), band: resultArt("band_win"), radiant: true };

export const ResultLooks = {
  victory: { ...BRIGHT, title: resultArt("title_01") },
  defeat: {
    title: resultArt("title_02"),
    crest: resultArt("crest_lose"),
    band: resultArt("band_lose"),
    radiant: false,
  },
  /** For a fight that is scored rather than won. */
  finished: { ...BRIGHT, title: resultArt("title_03") },
} satisfies Record<string, ResultLook>;
