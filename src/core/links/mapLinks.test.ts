/*
 * Compares whole links, so that rounding, zeros at the end and percent-encoding are all fixed by
 * the test.
 */
import { addressLink, directionsLink, pinLink, searchLink } from './mapLinks';

/**
 * The longitude has one decimal, which shows the two ways of writing: -119.8 in directions,
 * -119.80000 in a search.
 */
const reno = { lat: 39.52963, lng: -119.8 };

test.each([
  [directionsLink(reno), '/maps/dir/?api=1&destination=39.52963,-119.8'],
  [directionsLink({ lat: 0.000001, lng: 0 }), '/maps/dir/?api=1&destination=0.000001,0'],
  [directionsLink('Dock 4 & 5, Reno'), '/maps/dir/?api=1&destination=Dock%204%20%26%205%2C%20Reno'],
  [searchLink('tow/truck', reno), '/maps/search/tow%2Ftruck/@39.52963,-119.80000,12z'],
  [searchLink('tires'), '/maps/search/tires'],
  [addressLink('1 Main St, Reno'), '/maps/search/?api=1&query=1%20Main%20St%2C%20Reno'],
  [pinLink(reno), '/?q=39.529630,-119.800000'],
])('%s', (link, path) => {
  expect(link).toBe(`${path.startsWith('/?') ? 'https://maps.google.com' : 'https://www.google.com'}${path}`);
});
