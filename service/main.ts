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
Two of them at once need two browsers, or a private window.

Control-C ends it.`),
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === "EADDRINUSE"
        ? `Port ${port} is taken. PORT=8091 npm start takes another.`
        : error,
    );
    process.exitCode = 1;
  },
);
