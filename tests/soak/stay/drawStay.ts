/**
 * Draws samples taken over hours of play as one SVG text, with a panel for each measure stacked
 * from top to bottom. The panels share the horizontal scale of hours, while each has a vertical
 * scale of its own that reaches to its highest value. Samples have to come in order of their hour,
 * because the last one sets the full width and the line is drawn in the order given.
 */
export interface Sample {
  /** Of play. */
  hour: number;
  chapter: number;
  power: number;
  functions: number;
  dots: number;
}

type Measure = Exclude<keyof Sample, "hour">;

const WIDTH = 720;
const LEFT = 64;
const TOP = 48;
/**
 * The width comes to 720 - 64 - 24 = 632, which leaves 24 free at the right edge.
 */
const PANEL = { width: WIDTH - LEFT - 24, height: 96, gap: 40 };

/** Of the days. */
const MOST_LABELS = 7;

const CURVES: { measure: Measure; name: string; colour: string }[] = [
  { measure: "chapter", name: "Chapter", colour: "#2f6fb3" },
  { measure: "power", name: "Power", colour: "#b3472f" },
  { measure: "functions", name: "Functions open", colour: "#3c8a4e" },
  { measure: "dots", name: "Buttons with a red dot", colour: "#8a4ea8" },
];

const text = (x: number, y: number, words: string, more = "") => `<text x="${x}" y="${y}" ${more}>${words}</text>`;

function panel(days: readonly Sample[][], { measure, name, colour }: (typeof CURVES)[number], top: number): string {
  const samples = days.flat();
  const hours = samples.at(-1)?.hour ?? 1;
  // At least 1, so that a measure that stays at 0 doesn't divide by zero in y and lies flat on the
  // base line.
  const most = Math.max(1, ...samples.map((sample) => sample[measure]));
  const bottom = top + PANEL.height;
  const x = (hour: number) => Math.round(LEFT + (PANEL.width * hour) / hours);
  // SVG counts y downwards, so the value is taken off the bottom. With top 48, bottom 144 and most
  // 200, a value of 50 lands at 144 - 24 = 120.
  const y = (value: number) => Math.round(bottom - (PANEL.height * value) / most);
  // The left edge and the last hour of each day. A day without samples falls back to hour 0, which
  // is the left edge again.
  const nights = [LEFT, ...days.map((day) => x(day.at(-1)?.hour ?? 0))];
  return [
    ...nights.map((at) => `<path d="M${at} ${top}V${bottom}" stroke="#ddd"/>`),
    `<path d="M${LEFT} ${bottom}H${LEFT + PANEL.width}" stroke="#999"/>`,
    text(LEFT, top - 8, name, `fill="${colour}" font-weight="bold"`),
    text(LEFT - 8, top + 10, most.toLocaleString("en", { notation: "compact" }), 'text-anchor="end"'),
    text(LEFT - 8, bottom, "0", 'text-anchor="end"'),
    `<polyline fill="none" stroke="${colour}" stroke-width="2" points="${samples
      .map((sample) => `${x(sample.hour)},${y(sample[measure])}`)
      .join(" ")}"/>`,
  ].join("\n");
}

/** One panel for each measure, by hour of play; a line across all parts the days. */
export function drawStay(title: string, days: readonly Sample[][]): string {
  const step = PANEL.height + PANEL.gap;
  // Four curves give 48 + 4 × 136 + 16 = 608. The last panel ends at 552, and the day labels stand
  // below it at 576.
  const height = TOP + CURVES.length * step + 16;
  // Labels are thinned out to at most seven: 20 days give ceil(20 / 7) = 3, so days 3, 6 and so on
  // up to 18 are named.
  const apart = Math.ceil(days.length / MOST_LABELS);
  const labels = days.map((_, index) => {
    const day = index + 1;
    const x = LEFT + (PANEL.width * (index + 0.5)) / days.length;
    return day % apart === 0 ? text(x, height - 32, `Day ${day}`, 'text-anchor="middle"') : "";
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${height}" font-family="sans-serif" font-size="12" fill="#333">
<title>${title}</title>
<rect width="100%" height="100%" fill="#fff"/>
${text(LEFT, 20, title, 'font-size="15" font-weight="bold"')}
${CURVES.map((curve, place) => panel(days, curve, TOP + place * step)).join("\n")}
${labels.join("\n")}
</svg>
`;
}
