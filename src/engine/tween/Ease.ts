/** Maps the elapsed share of a tween, 0 to 1, to the share of the distance covered. */
export type Easing = (progress: number) => number;

const BACK_OVERSHOOT = 1.7;
const ELASTIC_PERIOD = 0.3;

function reversed(easeIn: Easing): Easing {
  return (t) => 1 - easeIn(1 - t);
}

function mirrored(easeIn: Easing): Easing {
  return (t) => (t < 0.5 ? easeIn(2 * t) / 2 : 1 - easeIn(2 - 2 * t) / 2);
}

const quad: Easing = (t) => t ** 2;
const cubic: Easing = (t) => t ** 3;
const quart: Easing = (t) => t ** 4;
const sine: Easing = (t) => 1 - Math.cos((t * Math.PI) / 2);
const back: Easing = (t) => t * t * ((BACK_OVERSHOOT + 1) * t - BACK_OVERSHOOT);
const elastic: Easing = (t) => (t === 0 ? 0 : 2 ** (10 * (t - 1)) * Math.cos(((t - 1) * 2 * Math.PI) / ELASTIC_PERIOD));

/** Four arcs, each twice as wide and four times as high as the one before; the last ends at its peak. */
const bounce: Easing = (t) => {
  const position = t * 11;
  let halfWidth = 0.5;
  let start = 0;
  while (position > start + 2 * halfWidth) {
    start += 2 * halfWidth;
    halfWidth *= 2;
  }
  return (halfWidth ** 2 - (position - start - halfWidth) ** 2) / 16;
};

export const Ease = {
  linear: (t) => t,
  quadIn: quad,
  quadOut: reversed(quad),
  quadInOut: mirrored(quad),
  cubicIn: cubic,
  cubicOut: reversed(cubic),
  cubicInOut: mirrored(cubic),
  quartIn: quart,
  quartOut: reversed(quart),
  quartInOut: mirrored(quart),
  sineIn: sine,
  sineOut: reversed(sine),
  sineInOut: mirrored(sine),
  backIn: back,
  backOut: reversed(back),
  backInOut: mirrored(back),
  elasticIn: elastic,
  elasticOut: reversed(elastic),
  elasticInOut: mirrored(elastic),
  bounceIn: bounce,
  bounceOut: reversed(bounce),
  bounceInOut: mirrored(bounce),
} satisfies Record<string, Easing>;
