const parseExtensions = (extensions: string): ReadonlySet<string> => new Set(extensions.split(" "));

const imageExtensions = parseExtensions(
  "3dv ai amf art ase awg blp bmp bw cd5 cdr cgm cit cmx cpt cr2 cur cut dds dib djvu dxf e2d ecw " +
    "egt emf eps exif fs gbr gif gpl grf hdp heic icns ico iff int inta jfif jng jp2 jpeg jpg jps " +
    "jxr lbm liff max miff mng msp nef nitf nrrd odg ota pam pbm pc1 pc2 pc3 pcf pct pcx pdd pdn " +
    "pgf pgm pict png pnm pns ppm psb psd psp px pxm pxr qfx ras raw rgb rgba rle sct sgi sid stl " +
    "sun svg sxd tga tif tiff v2d vnd vrml vtf wdp webp wmf x3d xar xbm xcf xpm",
);
const videoExtensions = parseExtensions(
  "3g2 3gp aaf asf avchd avi drc flv m2v m4p m4v mkv mng mov mp2 mp4 mpe mpeg mpg mpv mxf nsv ogg " +
    "ogv qt rm rmvb roq svi vob webm wmv yuv",
);
export const audioExtensions = parseExtensions(
  "wav bwf raw aiff flac m4a pac tta wv ast aac mp2 mp3 mp4 amr s3m 3gp act au dct dss gsm m4p mmf " +
    "mpc ogg oga opus ra sln vox",
);

/** Returns the text after the last dot, in lower case: "pdf" for "plan.pdf". */
export const getExtension = (name: string): string | undefined =>
  name.slice(name.lastIndexOf(".") + 1).toLowerCase() || undefined;

const createExtensionCheck = (extensions: ReadonlySet<string>) => (name: string) =>
  extensions.has(getExtension(name) ?? "");

export const isFileAnImage = createExtensionCheck(imageExtensions);
export const isFileAVideo = createExtensionCheck(videoExtensions);
export const isFileAnAudio = createExtensionCheck(audioExtensions);
