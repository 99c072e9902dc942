export async function downloadFile(name: string, url: string): Promise<boolean> {
  const link = document.createElement("a");
  // `download` only works for the page's own origin. Other URLs open in a new tab.
  Object.assign(link, { href: url, download: name, target: "_blank" });
  link.click();
  return false;
}
