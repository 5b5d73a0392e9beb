import { type ReactNode, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { PressShield } from '../../screen/PressShield';

interface Props {
  isOpen: boolean;
  animationType?: ModalProps['animationType'];
  onClose: () => void;
  children: ReactNode;
}

/**
 * A picker's list over the page. Once it is closed, it stays under a shield for a moment:
 * the second of two quick presses would otherwise change the choice, or act on the page below.
 */
export function ListWindow({ isOpen, animationType, onClose, children }: Props) {
  const [stays, setStays] = useState(false);
  return (
    <Modal visible={isOpen || stays} transparent animationType={animationType} onRequestClose={onClose}>
      {children}
      <PressShield key={String(isOpen)} onGone={() => setStays(isOpen)} />
    </Modal>
  );
}
