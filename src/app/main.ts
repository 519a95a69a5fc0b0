import './styles.css'
import { likelyNext, pages } from './pages'
import { startApp } from './start'

void startApp(pages, likelyNext)
