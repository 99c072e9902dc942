import { PASSWORD } from "./scenarios";
import { startService } from "./startService";

const port = Number(process.env["PORT"] || 8090);

startService(port, process.env["SCENARIO"] || "team").then(
  ({ address }) =>
    console.log(`
Vendaro listens on ${address}
                   ${address}/?phone=android shows the Android variant

Sign in with the password "${PASSWORD}" as
  anna@vendaro.test   owner of the workspace Larkspur Bikes
  adam@vendaro.test   admin
  mia@vendaro.test    member, as ben, lena, sara and tom
  gus@vendaro.test    guest
  nora@vendaro.test   belongs to no workspace yet
To use two accounts at once, open a second browser or a private window.

Press Control-C to stop.`),
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === "EADDRINUSE"
        ? `Port ${port} is already in use. To use another port, run: PORT=8091 npm start`
        : error,
    );
    process.exitCode = 1;
  },
);
