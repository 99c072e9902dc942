export async function downloadFile(name: string, url: string): Promise<boolean> {
  const link = document.createElement("a");
  // A browser saves under this name only what comes from the page's own address, and opens the rest.
  Object.assign(link, { href: url, download: name, target: "_blank" });
  link.click();
  return false;
}
