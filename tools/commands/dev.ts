import { run } from "../run";

/** A change to the client reloads the page; one to the sandbox or its content restarts the process, and so the page. */
export default function dev(): Promise<void> {
  return run("tsx", ["watch", "--clear-screen=false", "--include", "sandbox/**/*.ts", "tools/devServer.ts"]);
}
