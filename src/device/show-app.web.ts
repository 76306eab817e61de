import { AppRegistry } from 'react-native';

/** Windows wider than this show the app in a phone-sized frame, in pixels. */
const MAX_PHONE_WIDTH = 600;

/** Iframe of phone size that loads the app again. */
const createPhone = () => {
  const address = new URL(window.location.href);
  // browsers refuse an iframe with the address of its own page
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
  if (window.top === window && window.innerWidth > MAX_PHONE_WIDTH) {
    document.body.style.backgroundColor = '#08080A';
    root?.append(createPhone());
  } else {
    AppRegistry.runApplication(component, { rootTag: root });
  }
};
