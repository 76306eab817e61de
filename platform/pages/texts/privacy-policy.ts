/*
 * Holds the privacy policy as plain data in Chinese and English. It is a constant without logic,
 * and its text carries placeholders whose values depend on the edition of the app.
 */
import type { Text } from './text';

/**
 * Both versions have an introduction and seven numbered sections, matched by position. Section 1
 * has three paragraphs after its heading in either language: registration, identity verification
 * and use. Further strings in a section are further paragraphs, so a text can be split without
 * changing the type. {company} stands in the introduction and {contact} in section 6; a
 * translation must keep these names unchanged, braces included, because they are ordinary
 * characters to the compiler and a misspelt one raises no error. The reply period of fifteen
 * working days is written out in both languages and has to be changed in both.
 */
export const privacyPolicy: Text = {
  zh: {
    title: '隐私政策',
    sections: [
      [
        '',
        '{company}重视您的个人信息。本政策说明我们收集什么、为什么收集，以及您如何管理这些信息。',
      ],
      [
        '一、我们收集的信息',
        '注册与登录：手机号或邮箱、设备型号与系统版本。',
        '身份认证：姓名、证件号码、证件照片与人脸核验结果。仅在您主动认证时收集。',
        '使用记录：订单、流转记录与您发布的内容。',
      ],
      [
        '二、设备权限',
        '相机用于扫码与拍摄证件，相册用于选择图片，位置用于活动签到，通知用于提醒账户动态。每项权限都会在使用时单独询问，拒绝不影响其他功能。',
      ],
      [
        '三、使用目的',
        '我们使用这些信息提供服务、保护账户安全并履行法定义务。我们不会出售您的个人信息。',
      ],
      [
        '四、共享',
        '只有在完成您所要求的服务（如支付、身份核验、消息推送）时，我们才向相应的服务方提供必要的信息，并要求其同样保护您的信息。',
      ],
      [
        '五、保存与保护',
        '敏感信息加密保存，保存期限不超过服务与法律所需的时间。若发生信息安全事件，我们会及时通知您。',
      ],
      [
        '六、您的权利',
        '您可以在应用内查看、更正您的信息，撤回同意或注销账户。也可以发送邮件至 {contact}，我们会在十五个工作日内回复。',
      ],
      ['七、未成年人', '本服务仅面向成年人。'],
    ],
  },
  en: {
    title: 'Privacy Policy',
    sections: [
      [
        '',
        '{company} takes your personal data seriously. This policy says what we collect, why, and how you stay in control of it.',
      ],
      [
        '1. What we collect',
        'To register and log in: your phone number or e-mail address, the model of your device and the version of its system.',
        'To verify your identity: name, document number, photos of the document and the result of the face check, and only when you start a verification.',
        'As you use the service: orders, transfers, and what you publish.',
      ],
      [
        '2. Permissions',
        'The camera scans codes and documents, the photo library lets you choose pictures, your location serves event check-ins, and notifications tell you what happens in your account. Each is asked for when it is needed. Refusing one leaves everything else working.',
      ],
      [
        '3. What we use it for',
        'We use your data to provide the service, to keep your account safe and to meet legal duties. We do not sell it.',
      ],
      [
        '4. Whom we share it with',
        'Only those who carry out what you ask for, such as payments, identity checks and notifications, receive the data they need for it, and must protect it as we do.',
      ],
      [
        '5. How we keep it',
        'Sensitive data are stored encrypted, and no longer than the service and the law require. Should an incident concern your data, we will tell you without delay.',
      ],
      [
        '6. Your rights',
        'You can see and correct your data in the app, withdraw your consent or delete your account. You can also write to {contact}; we answer within fifteen working days.',
      ],
      ['7. Minors', 'This service is for adults only.'],
    ],
  },
};
