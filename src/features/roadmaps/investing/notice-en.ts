/** English wording of the notice, which says the same as the Chinese one, sentence by sentence. */
export const NOTICE_EN = [
  {
    title: 'Informed Consent',
    introduction:
      'Dear user, please read this document carefully before you take part in the roadmap of a project on this platform. By confirming your participation, you state that you understand the nature of the platform, the rules for participation quotas, how application tokens are obtained, and your rights and obligations.',
    sections: [
      [
        'About the platform',
        'This is a platform for data and computing power services. It provides project teams and users with technical services such as presenting projects, voting on proposals, fundraising in computing power and publishing the progress of execution.',
        'The platform is not the initiator of the projects. It makes no promises about the completion date, output or returns of any project, and gives no investment advice.',
      ],
      [
        'About participation quotas',
        'Your participation quota is the maximum amount of QEL that you can invest in a roadmap. The platform calculates it according to the rules of the project, and shows it on the investment page.',
        'Each investment reduces your available quota accordingly. The quota cannot be transferred or lent, nor exchanged for other rights or benefits.',
      ],
      [
        'About application tokens',
        'After investing QEL during the fundraising stage, you can obtain application tokens of the project under the rules published in the roadmap.',
        'Application tokens serve only to use the services provided by the project and to take part in its governance. They are not currency, securities or deposits.',
        'The roadmap page and the announcements of the project are authoritative for the number of application tokens and for the time and conditions of their release.',
        'If the fundraising does not reach the standard for success, the holders decide by vote how to proceed. The result of the vote is binding on all participants.',
      ],
      [
        'Your rights',
        'You have the right to view the fundraising progress, execution progress, milestones and voting results of the roadmap.',
        'If you meet the conditions, you have the right to take part in proposal votes, decision votes and acceptance votes. You can submit each vote only once, and cannot change it afterwards.',
        'You have the right to contact the platform with questions or complaints through the help center and the feedback page.',
      ],
      [
        'Your obligations',
        'You must take part with your own account, and guarantee that the identity information you provide is true, accurate and complete.',
        'The QEL you invest must come from lawful sources, and must not be used for money laundering, illicit cash-out schemes or other illegal activities.',
        'You must keep your login password, transfer password and verification codes safe, and must not let others use your account.',
        'You must inform yourself about the project, and make your own independent decision based on your circumstances.',
      ],
      [
        'User confirmation',
        'I have read and understood all of the above, take part in this roadmap voluntarily, and agree to comply with the rules of the platform and the project.',
      ],
    ],
  },
  {
    title: 'Risk Notice',
    introduction:
      'Taking part in the roadmap of a project involves risks. This agreement lists the main risks, but cannot list all of them. Please take part with caution, and only if you fully understand these risks and are able to bear them.',
    sections: [
      [
        'Risk of changes to the quota rules',
        'The platform may adjust how participation quotas are calculated because of laws and regulations, regulatory requirements or the circumstances of a project.',
        'After the rules have been adjusted, your available quota may decrease, or you may even be temporarily unable to take part.',
        'Investments completed before the adjustment are not affected. Investments not yet submitted are subject to the adjusted rules.',
        'The platform will notify you of adjustments to the rules by announcement or message. Please check these in good time.',
      ],
      [
        'Risks of application tokens',
        'The utility of application tokens depends on how the services of the project actually perform, and may be lower than you expect.',
        'The price at which application tokens change hands may fluctuate sharply, and you may lose all the QEL you have invested.',
        'If the project puts additional tokens into circulation or adjusts the release rules, your share of the tokens may decrease.',
        'If there is little trading, you may be unable to transfer application tokens in good time.',
      ],
      [
        'Risks of taking part in a roadmap',
        'A proposal may be voted down, and the fundraising may miss its target. The roadmap may therefore be postponed, adjusted or terminated.',
        'The execution of the project may be affected by technology, staffing, supply and other factors, so that it is not completed on time or fails acceptance.',
        'An investment cannot be withdrawn once it is submitted. You cannot use the invested QEL during the fundraising.',
        'The expected output shown on the page is an estimate based on current conditions, and does not guarantee the actual output.',
      ],
      [
        'Risks of trading outside the platform',
        'The platform does not support buying or selling QEL or application tokens outside the platform, and provides no protection of any kind for such trades.',
        'Trades made through private transfers, social groups or third-party websites may expose you to fraud.',
        'Anyone who asks you for a password or verification code, or for a private payment, in the name of the platform is committing fraud.',
        'You alone bear any losses caused by trading outside the platform.',
      ],
      [
        'Data security risks',
        'Others may obtain your account information through a lost device, malware or a leaked password.',
        'Please turn on TOTP verification, use secure networks and keep the app up to date.',
        'If you notice anything unusual about your account, change your password immediately and contact the customer service of the platform.',
      ],
      [
        'System operation risks',
        'System maintenance, network failures, device failures or interruptions of third-party services may leave you temporarily unable to take part or to view the progress.',
        'When the network is slow, the displayed data may briefly differ from the actual situation. The records of the platform prevail.',
        'If it is unclear whether a submission was successful, check your balance and the progress before you decide whether to submit again.',
      ],
      [
        'Legal and regulatory risks',
        'Laws, regulations and regulatory policies on data, computing power and tokens may change.',
        'Policy changes may restrict or terminate projects, platform services or the use of application tokens.',
        'You must comply with the laws and regulations of your location, and are responsible for your own tax obligations.',
      ],
      [
        'User confirmation',
        'I fully understand the above risks, am able to bear them, and voluntarily accept the consequences of taking part in the roadmap.',
      ],
    ],
  },
] as const;
