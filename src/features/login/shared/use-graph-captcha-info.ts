import { useState } from 'react';

/** State for a `GraphCaptcha`. `imgCaptcha` has the form that the server expects. */
export function useGraphCaptchaInfo() {
  const [refreshKey, setRefreshKey] = useState(0);
  const [imgCaptcha, setImgCaptcha] = useState({ captcha: '', captchaKey: '' });
  return { refreshKey, setRefreshKey, imgCaptcha, setImgCaptcha };
}
