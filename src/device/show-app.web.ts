import { AppRegistry } from 'react-native';

/** A wider window has room for more than a phone. */
const WIDEST_PHONE = 600;

/** The app fills its window, so on a wide one it gets a window of its own in the middle. */
const createPhone = () => {
  const address = new URL(window.location.href);
  // a browser opens no page within itself
  address.searchParams.set('phone', '');
  const phone = document.createElement('iframe');
  phone.src = address.href;
  phone.title = document.title;
  phone.allow = 'camera; microphone; geolocation; clipboard-read; clipboard-write; autoplay';
  Object.assign(phone.style, {
    width: '390px',
    height: 'min(844px, 100%)',
    margin: 'auto',
    border: 'none',
    borderRadius: '32px',
    boxShadow: '0 0 0 1px #3E4453, 0 24px 80px rgba(0, 0, 0, 0.6)',
  });
  return phone;
};

export const showApp = (component: string) => {
  const root = document.getElementById('root');
  if (window.top === window && window.innerWidth > WIDEST_PHONE) {
    document.body.style.backgroundColor = '#08080A';
    root?.append(createPhone());
  } else {
    AppRegistry.runApplication(component, { rootTag: root });
  }
};
