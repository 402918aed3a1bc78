import type { Page } from "@playwright/test";

type Measure = <T>(work: () => Promise<T>) => Promise<{ result: T; share: number }>;

/** Gives with a result how much of the time of its tasks the page really had the processor, which it shares with others. */
export async function watchProcessorShare(page: Page): Promise<Measure> {
  const readClock = async (timeDomain: "timeTicks" | "threadTicks") => {
    const session = await page.context().newCDPSession(page);
    await session.send("Performance.enable", { timeDomain });
    return async () => {
      const { metrics } = await session.send("Performance.getMetrics");
      return metrics.find(({ name }) => name === "TaskDuration")?.value ?? 0;
    };
  };
  const [passed, worked] = [await readClock("timeTicks"), await readClock("threadTicks")];
  return async (work) => {
    const before = { passed: await passed(), worked: await worked() };
    const result = await work();
    return { result, share: Math.min(1, ((await worked()) - before.worked) / ((await passed()) - before.passed)) };
  };
}
