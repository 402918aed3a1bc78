import { GConfig } from "../GConfig";

const ERROR_REPORT = "error";
const UNCAUGHT_ERROR = 100;
const REPORTED_STACK_LINES = 4;

const reportedPlaces = new Set<string>();

/** Tells the platform what went wrong, for the login part and the main part alike. */
export const ErrorReporter = {
  errReport(code: number, text = ""): void {
    vyrPlatSdk.gameReport(ERROR_REPORT, { code, text });
  },

  /** Reports the head of an uncaught error's stack, once for each place that throws. */
  reportErrorInfo(stack: string | undefined): void {
    if (!stack) return;
    const lines = stack.split("\n", REPORTED_STACK_LINES);
    const place = lines[1] ?? stack;
    if (reportedPlaces.has(place)) return;
    reportedPlaces.add(place);
    try {
      ErrorReporter.errReport(UNCAUGHT_ERROR, lines.join("|"));
    } catch (failure) {
      console.error(failure);
    }
  },

  /** Failures that were caught and logged count too: every error, and the warnings that carry a stack. */
  watchLog(): void {
    GConfig.ERROR_CALL = ErrorReporter.reportErrorInfo;
    GConfig.WARN_CALL = (line) => {
      if (line.includes("\n")) ErrorReporter.reportErrorInfo(line);
    };
  },

  watchPage(): void {
    const report = (error: unknown, message?: string) =>
      ErrorReporter.reportErrorInfo(error instanceof Error ? error.stack : message);
    window.addEventListener("error", (event) => report(event.error, event.message), { capture: true });
    window.addEventListener("unhandledrejection", (event) => report(event.reason, String(event.reason)));
  },
};
