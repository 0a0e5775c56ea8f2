/**
 * What runs inside the map's page. It is a text, since the phone's engine keeps no source of a function, and it writes
 * every given text as text, never as markup.
 */
export const MAP_SCRIPT = `function ({ points, texts, styleUrl, routingUrl, colors }) {
  const box = document.getElementById('map');
  if (!window.maplibregl) {
    box.className = 'unavailable';
    box.textContent = texts.unavailable;
    return;
  }
  const places = points.map(({ lng, lat }) => [lng, lat]);
  const last = places.length - 1;
  const map = new maplibregl.Map({
    container: box,
    style: styleUrl,
    center: places[0],
    zoom: 9,
    attributionControl: false,
    dragRotate: false,
    pitchWithRotate: false,
  });
  map.touchZoomRotate.disableRotation();
  map.addControl(new maplibregl.NavigationControl({ showCompass: false }), 'bottom-right');

  const element = (tag, className, text = '') => Object.assign(document.createElement(tag), { className, textContent: text });

  function show(coordinates, animate) {
    const bounds = coordinates.reduce((all, place) => all.extend(place), new maplibregl.LngLatBounds());
    map.fitBounds(bounds, { padding: 40, animate });
  }
  function recenter(animate) {
    if (last === 0) map.jumpTo({ center: places[0], zoom: 11 });
    else show(places, animate);
  }
  map.addControl({
    onAdd() {
      const button = element('button', 'recenter', '\\u25ce');
      button.type = 'button';
      button.title = texts.recenter;
      button.onclick = () => recenter(true);
      this.group = element('div', 'maplibregl-ctrl maplibregl-ctrl-group');
      this.group.append(button);
      return this.group;
    },
    onRemove() {
      this.group.remove();
    },
  }, 'top-right');
  recenter(false);

  places.forEach((place, index) => {
    const isEnd = index === 0 || index === last;
    const marker = element('div', 'marker', isEnd ? '' : String(index + 1));
    marker.style.background = index === 0 ? colors.origin : isEnd ? colors.destination : colors.between;
    if (isEnd && last > 0) {
      const { label, sub } = points[index];
      const name = element('div', 'label', label);
      if (sub) name.append(element('div', 'sub', sub));
      marker.append(name);
    }
    new maplibregl.Marker({ element: marker }).setLngLat(place).addTo(map);
  });

  function draw(coordinates, isRoad) {
    const data = { type: 'Feature', properties: {}, geometry: { type: 'LineString', coordinates } };
    const paint = { 'line-dasharray': isRoad ? [1, 0] : [1.5, 2], 'line-opacity': isRoad ? 0.9 : 0.45 };
    const source = map.getSource('route');
    if (source) {
      source.setData(data);
      for (const name in paint) map.setPaintProperty('route', name, paint[name]);
      return;
    }
    map.addSource('route', { type: 'geojson', data });
    map.addLayer({
      id: 'route',
      type: 'line',
      source: 'route',
      layout: { 'line-cap': 'round', 'line-join': 'round' },
      paint: { 'line-color': colors.origin, 'line-width': 5, ...paint },
    });
  }
  function drive(road) {
    const step = Math.max(1, Math.floor(road.length / 60));
    let drawn = 0;
    const timer = setInterval(() => {
      drawn += step;
      draw(road.slice(0, Math.max(2, drawn)), true);
      if (drawn >= road.length) clearInterval(timer);
    }, 16);
  }
  if (last > 0) map.on('load', async () => {
    draw(places, false);
    try {
      const way = places.map((place) => place.join(',')).join(';');
      const answer = await fetch(routingUrl + '/route/v1/driving/' + way + '?overview=full&geometries=geojson');
      const road = (await answer.json()).routes[0].geometry.coordinates;
      show(road, true);
      drive(road);
    } catch {
      // The straight line stays.
    }
  });
}`;
