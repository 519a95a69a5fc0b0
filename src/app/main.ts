import './styles.css'
import { pages } from './pages'
import { startApp } from './start'

void startApp(pages)
