// The first import of every script: an old Node stops here, so nothing newer than its syntax may stand in this file.
const [major, minor] = process.versions.node.split('.').map(Number);

if (major < 20 || (major === 20 && minor < 19)) {
  console.error(
    `Tarvelo needs Node 20.19 or newer, and this is ${process.version}. Install a newer Node, then try again.`,
  );
  process.exit(1);
}
