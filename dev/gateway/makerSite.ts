import { html } from './http.ts';
import type { Route } from './router.ts';
import { sitePage } from './sitePage.ts';

/** The maker's web pages that the app leads to. Their texts belong to the maker; here one sees where a link ends. */
const PAGES: [title: string, text: string, ...paths: string[]][] = [
  [
    'Terms of Service',
    'The maker publishes the terms on this page.',
    '/legal/terms',
    '/Terms.html',
  ],
  [
    'Privacy Policy',
    'The maker publishes the privacy policy on this page.',
    '/legal/privacy',
    '/PrivacyPolicy.html',
  ],
  ['Make a game', 'The maker tells on this page how people make games of their own.', '/dovex'],
];

export const makerSiteRoutes: Route[] = PAGES.flatMap(([title, text, ...paths]) =>
  paths.map((path) => ({
    method: 'GET' as const,
    path,
    answer: () => html(200, sitePage(title, `<h1>${title}</h1>\n<p>${text}</p>`)),
  })),
);
