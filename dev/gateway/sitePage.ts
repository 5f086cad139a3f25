/** A page that people read in a browser: short texts on a plain ground. */
export const sitePage = (title: string, content: string): string => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  :root { color-scheme: light dark; }
  body {
    max-width: 360px; margin: 12vh auto 0; padding: 24px;
    font: 16px/1.5 system-ui, sans-serif;
  }
  h1 { margin: 0 0 8px; font-size: 24px; line-height: 1.25; }
</style>
</head>
<body>
${content}
</body>
</html>
`;
