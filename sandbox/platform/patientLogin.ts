// `npm start` shows the first screen while the game's server is still loading, and the page would soon give up on a
// login service that keeps it waiting. A HEAD request is answered once players can log in.
const { loginGame } = vyrPlatSdk;

vyrPlatSdk.loginGame = (callback, receiver) => {
  const logIn = () => loginGame(callback, receiver);
  void fetch("/", { method: "HEAD" }).then(logIn, logIn);
};
