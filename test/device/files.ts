import type { PhonePlatform } from "@/platform/phone";

/** Contents of all files on the device, by URI. */
export type Files = Map<string, Buffer>;

interface FileReference {
  readonly uri: string;
}

/** Simulates the device's files, and the files that the user picks for the app. */
export function simulateFiles(phone: PhonePlatform, files: Files, isInFront: () => boolean) {
  let picked: readonly object[] | null = null;
  let isSheetOpening = false;

  class FileSystemFile implements FileReference {
    constructor(readonly uri: string) {}
    validatePath() {}
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return files.get(this.uri)?.length ?? 0;
    }
    /** As on a real device, this also deletes the user's files in other apps. */
    delete() {
      if (!files.delete(this.uri)) throw new Error(`${this.uri} does not exist`);
    }
    async copy({ uri }: FileReference) {
      // Android copies as many bytes as the file's size says. For a stream, that is 0.
      files.set(uri, isStream(this) ? Buffer.of() : readContent(this));
    }
    async move({ uri }: FileReference) {
      files.set(uri, readContent(this));
      this.delete();
    }
  }

  class FileSystemDirectory implements FileReference {
    readonly uri: string;
    constructor(uri: string) {
      this.uri = uri.replace(/\/?$/, "/");
    }
    validatePath() {}
    create() {}
    createFile(name: string) {
      const file = new FileSystemFile(`${this.uri}${encodeURIComponent(name)}`);
      files.set(file.uri, Buffer.of());
      return file;
    }
    delete() {
      for (const uri of files.keys()) if (uri.startsWith(this.uri)) files.delete(uri);
    }
  }

  const readContent = ({ uri }: FileReference): Buffer => {
    const content = files.get(uri);
    if (!content) throw new Error(`${uri} does not exist`);
    return content;
  };

  /** Whether the file is a stream, as cloud storage provides it on Android. */
  const isStream = ({ uri }: FileReference) => uri.startsWith("content:");

  class Task {
    protected tell: (progress: object) => void = () => {};
    addListener(_event: "progress", listener: (progress: object) => void) {
      this.tell = listener;
      return { remove: () => void (this.tell = () => {}) };
    }
    cancel() {}
  }

  interface UploadOptions {
    readonly httpMethod: string;
    readonly headers: Record<string, string>;
  }

  class FileSystemUploadTask extends Task {
    async start(url: string, file: FileReference, { httpMethod, headers }: UploadOptions) {
      const body = readContent(file);
      // Android reports the size of a stream as 0, and an upload fails if there are more bytes.
      if (isStream(file)) throw new Error(`expected 0 bytes of ${file.uri}`);
      const response = await fetch(url, {
        method: httpMethod,
        headers,
        body: new Uint8Array(body),
      });
      this.tell({ bytesSent: body.length, totalBytes: body.length });
      return { status: response.status, body: await response.text(), headers: {} };
    }
  }

  class FileSystemDownloadTask extends Task {
    async start(url: string, { uri }: FileReference) {
      const response = await fetch(url);
      if (!response.ok) throw new Error(`HTTP ${response.status}`);
      files.set(uri, Buffer.from(await response.arrayBuffer()));
      this.tell({ bytesWritten: 1, totalBytes: -1 });
      return uri;
    }
  }

  /** Returns the URI of a picked file. iOS copies such files for the app, but Android does not. */
  const getPickedFileUri = (name: string) =>
    phone === "ios"
      ? `file:///tmp/Inbox/${encodeURIComponent(name)}`
      : "content://cloud/document/7";

  return {
    /** Sets the file that the user picks next. */
    pick: (name: string, content: string) => {
      const uri = getPickedFileUri(name);
      files.set(uri, Buffer.from(content));
      const size = phone === "ios" ? content.length : null;
      picked = [{ uri, name, size, mimeType: "text/plain", lastModified: 0 }];
    },
    modules: {
      FileSystem: {
        cacheDirectory: "file:///cache/",
        FileSystemFile,
        FileSystemDirectory,
        FileSystemUploadTask,
        FileSystemDownloadTask,
      },
      ExponentFileSystem: {
        documentDirectory: "",
        cacheDirectory: "",
        bundleDirectory: "",
        async copyAsync({ from, to }: { from: string; to: string }) {
          files.set(to, readContent({ uri: from }));
        },
      },
      ExpoDocumentPicker: {
        async getDocumentAsync({ copyToCacheDirectory }: { copyToCacheDirectory: boolean }) {
          if (copyToCacheDirectory) throw new Error("Copying picked files would freeze the app");
          return { canceled: !picked, assets: picked };
        },
      },
      ActionSheetManager: {
        /** Simulates a user who saves the offered file. */
        showShareActionSheetWithOptions(
          { url }: { url: string },
          _fail: unknown,
          done: (isDone: boolean, activity: null) => void,
        ) {
          // iOS shows no sheet in the background or over an opening sheet, and reports no error.
          if (!isInFront() || isSheetOpening) return;
          isSheetOpening = true;
          setTimeout(() => (isSheetOpening = false), 500).unref();
          const name = url.split("/").at(-1);
          files.set(`file:///kept/${name}`, readContent({ uri: url }));
          done(true, null);
        },
      },
    },
  };
}
